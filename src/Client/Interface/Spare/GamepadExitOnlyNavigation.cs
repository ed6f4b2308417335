using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The selection can leave this control, but never moves onto it.</summary>
public sealed class GamepadExitOnlyNavigation : ControllerBase, ISelectHandler
{
    [Authored] private Selectable _target;

    public void OnSelect() => _target.Navigation = NavigationMode.Automatic;

    public void OnDeselect() => _target.Navigation = NavigationMode.None;

    protected override void OnCreate() => OnDeselect();
}
