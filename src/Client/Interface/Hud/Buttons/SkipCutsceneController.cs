/*
 * Holds the action that ends the running cutscene and calls it on a click or on the gamepad's East
 * button. SetSkipTarget gives or takes the action, and the button is active just while one is
 * held.
 */
using Murvel.Model.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Lets the player skip the cutscenes of the first tutorial.</summary>
public sealed class SkipCutsceneController : HudPart
{
    [Authored] private Button _button;

    private Action? _skip;
    private bool _isFirstTutorial;

    /// <param name="skip">Ends the cutscene that runs; none when it can't be skipped, or is over.</param>
    public void SetSkipTarget(Action? skip)
    {
        // Outside the first tutorial the action is dropped, so both ways to skip stay dead.
        _skip = _isFirstTutorial ? skip : null;
        _button.Owner.SetActive(_skip is not null);
    }

    protected override void OnInit()
    {
        // Read once, at init; a missing tutorial counts as false.
        _isFirstTutorial = World.Tutorial is { HardTutorialComplete: false, IsInsideTutorialLocation: true };
        Listen(_button, nameof(Button.Clicked), Skip);
        var back = Manager.GamepadManager.GetButton(ButtonName.East);
        Listen(back, nameof(back.OnPress), (OnPressGamepadButton)OnBack);
        SetSkipTarget(_skip);
    }

    protected override void OnDispose() => _skip = null;

    private void OnBack(ref bool handled)
    {
        // Open dialogs keep the press for themselves, and a press handled elsewhere isn't used
        // twice.
        if (handled || _skip is null || Manager.DialogsManager.HasDialogs)
            return;
        handled = true;
        Skip();
    }

    private void Skip()
    {
        if (_skip is null)
            return;
        Manager.AnalyticsManager.SendTutorialSkip();
        _skip();
    }
}
