using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Shows something while keys or a gamepad have selected its control.</summary>
public sealed class GamepadSelectionHighlight : GamepadWatcher, ISelectHandler
{
    [Authored] private SceneObject _highlight;

    /// <summary>On another control, which has its key only as long as this one is selected.</summary>
    [Authored] private SceneObject? _highlightBeside;

    public void OnSelect() => Refresh();

    public void OnDeselect() => Refresh();

    protected override void Refresh()
    {
        var isSelected = IsGamepadInUse && Stage.Ui.Selected == Owner;
        _highlight.SetActive(isSelected);
        _highlightBeside?.SetActive(isSelected);
    }
}
