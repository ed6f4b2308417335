namespace Murvel.Client.Input;

/// <summary>The selection can leave this control, but never moves onto it.</summary>
public sealed class GamepadExitOnlyNavigation : ControllerBase, ISelectHandler
{
    [Authored] private Selectable _target;

    public void OnSelect() => _target.Navigation = NavigationMode.Automatic;

    public void OnDeselect() => _target.Navigation = NavigationMode.None;

    protected override void OnCreate() => OnDeselect();
}
