using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Shows something while keys or a gamepad have selected its control.</summary>
public sealed class GamepadSelectionHighlight : GamepadWatcher, ISelectHandler
{
    [Authored] private SceneObject _highlight;

    public void OnSelect() => Refresh();

    public void OnDeselect() => Refresh();

    protected override void Refresh() => _highlight.SetActive(IsGamepadInUse && Stage.Ui.Selected == Owner);
}
