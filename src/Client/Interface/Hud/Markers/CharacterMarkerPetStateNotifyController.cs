/*
 * Shows a pet's condition and work through a status widget, which OnInit builds for each character
 * with a pet model and OnDispose takes down. The widget receives this part as its visibility
 * provider.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Over a pet: that it is wounded or hungry, and what it works at.</summary>
public sealed class CharacterMarkerPetStateNotifyController : CharacterMarkerPart, IWidgetVisibilityProvider
{
    [Authored] private SceneObject _root;
    [Authored] private LazyStatusNotifyView _view;
    [Authored] private SceneObject _taskIconGo;
    [Authored] private Image _taskIcon;
    [Authored] private Image _taskIconBg;
    [Authored] private Image _taskIconWarningBg;

    /// <summary>
    /// Null for a character without a pet model, which keeps the root hidden.
    /// </summary>
    private StatusWidget? _statusWidget;

    /// <summary>
    /// Explicit, because the inherited property is protected and can't fulfil the interface.
    /// </summary>
    bool IWidgetVisibilityProvider.IsVisible => IsVisible;

    protected override void OnInit()
    {
        _taskIconGo.SetActive(false);
        if (!Model.TryGetPetModel(out var pet))
            return;
        _statusWidget = new StatusWidget(Manager, "character_marker").AddPetStatus(_view)
            .AddCharacterWorkStatus(_taskIconGo, _taskIcon, _taskIconBg, _taskIconWarningBg, isMarker: true, this);
        _statusWidget.SetPetModel(pet);
    }

    protected override void OnDispose()
    {
        _statusWidget?.Dispose();
        _statusWidget = null;
        _view.Dispose();
    }

    protected override void UpdateState()
    {
        _root.SetActive(IsVisible && _statusWidget is not null);
        // Called when hiding as well, so that the views can follow the new visibility.
        _statusWidget?.UpdateViews();
    }
}
