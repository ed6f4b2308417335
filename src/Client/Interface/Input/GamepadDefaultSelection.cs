using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Marks the control at which keys and gamepads begin when its window or page appears.</summary>
public sealed class GamepadDefaultSelection : ControllerBase
{
    [Authored] private Selectable? _selectable;

    public Selectable? Selectable => _selectable ??= Owner.Up<Selectable>() ?? Owner.Down<Selectable>().FirstOrDefault();

    protected override void OnEnable() => Run(SelectLater());

    private IEnumerator SelectLater()
    {
        yield return Wait.FrameEnd;
        if (GamepadManager.Instance is not { IsGamepadConnected: true } gamepad || !gamepad.GamepadNavigation.CheckContext(Owner))
            yield break;

        // Through nothing, so that a control that had it already hears of it again.
        Stage.Ui.Select(null);
        Selectable?.Select();
    }
}
