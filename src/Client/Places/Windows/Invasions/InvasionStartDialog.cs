/*
 * Shows how long the player has to prepare for an invasion, then hides itself after a number of
 * seconds taken from the invasion's rules. Hiding, by the timer or earlier, reveals the
 * preparations in the battle's side widget if a battle is playing.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Announces a raid and the time to prepare for it, and closes by itself.</summary>
[TypeKey<DialogController>("invasion_start")]
public sealed class InvasionStartDialog : ModalDialogController
{
    [Authored] private Text _timer;

    protected override void OnInit()
    {
    }

    protected override void OnShow()
    {
        var invasion = _manager.RunningPlayer.Invasion;
        var rules = invasion.Description;
        _timer.SetTimePeriod(rules.PreparationDuration, isShort: false);
        // Before the first attempt is counted, the first-time duration applies.
        Run(HideAfter(invasion.AttemptsCount < 1 ? rules.PreparationDialogHideDurationFirstTime : rules.PreparationDialogHideDuration));
    }

    protected override void OnHide()
    {
        if (_manager.BattleController is { IsPlaying: true } battle)
            battle.BattleUiController.Container.MainUiController.Container.InvasionSideWidget.ShowPreparations();
        // Ends a countdown that is still waiting, which could otherwise hide a later showing too
        // early.
        StopAll();
    }

    protected override void OnNativeReturn()
    {
    }

    private IEnumerator HideAfter(int seconds)
    {
        yield return Wait.Seconds(seconds);
        Hide();
    }
}
