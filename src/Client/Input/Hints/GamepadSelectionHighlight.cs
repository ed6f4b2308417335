namespace Murvel.Client.Input.Hints;

/// <summary>Shows something while keys or a gamepad have selected its control.</summary>
public sealed class GamepadSelectionHighlight : GamepadWatcher, ISelectHandler
{
    [Authored] private SceneObject _highlight;

    public void OnSelect() => Refresh();

    public void OnDeselect() => Refresh();

    protected override void Refresh() => _highlight.SetActive(IsGamepadInUse && Stage.Ui.Selected == Owner);
}
