using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Client.Story;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>One button of a panel beside the fullscreen window.</summary>
public sealed class RightPanelButtonController : ControllerBase, ISelectableUiElement<RightPanelButtonModel>
{
    [Authored] private Animator _animator;
    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private RightPanelNotifyController _notify;
    [Authored] private Text _name;
    [Authored] private Text _detail;
    [Authored] private SceneObject _warningIcon;
    [Authored] private Image? _producedIcon;
    [Authored] private TutorialUiHighlight _tutorialHighlight;

    private RightPanelButtonModel? _model;

    public event Action<RightPanelButtonModel>? Selected;

    public string? DialogId => _model?.GetDialogId();

    public void Init(GameManager manager) => Listen(_button, nameof(Button.Clicked), OnClick);

    public void Dispose() => EndListening();

    public void Setup(RightPanelButtonModel model)
    {
        Hide();
        _model = model;
        ListenWhileShown(model, nameof(model.Changed), UpdateView);
        _icon.Sprite = Stage.Assets.GetSprite(model.GetIcon());
        _animator.SetBool("highlight", model.IsCurrent);
        UpdateView();
        _notify.Setup(model.Notify);
    }

    public void Hide()
    {
        EndListeningWhileShown();
        _notify.Setup(null);
        _model = null;
        SetHighlight(null, null, null);
    }

    /// <summary>On if it leads to that window, otherwise off.</summary>
    public void SetHighlight(string? buttonId, string? localizationId, string? speakerIcon) =>
        _tutorialHighlight.SetEnabledWithText(
            buttonId is not null && buttonId == DialogId, localizationId, TextPosition.Right, true, speakerIcon);

    public void SetBlink(string buttonId)
    {
        if (buttonId == DialogId)
            _animator.SetTrigger("blink");
    }

    private void UpdateView()
    {
        if (_model is null)
            return;
        var produced = _model.GetProducedStack();
        var (detail, warns) = (produced is null ? _model.GetLocalizedName() : $"×{produced.GetAmount()}", _model.HasWarning());
        _producedIcon?.ShowSprite(produced?.GetDescription().Sprite);
        _name.Term = _model.GetName();
        // The window itself counts what is in there; its tab tells only when that is full.
        _detail.Owner.SetActive(detail.Length > 0 && (warns || produced is not null));
        _detail.Value = detail;
        _detail.Color = Stage.Ui.Theme.Color(warns ? "warning" : "muted");
        _warningIcon.SetActive(warns);
    }

    private void OnClick()
    {
        if (_model is not null)
            Selected?.Invoke(_model);
    }
}
