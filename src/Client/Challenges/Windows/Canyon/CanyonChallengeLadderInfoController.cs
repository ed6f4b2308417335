/*
 * Tells the player whether the score counts for the current ladder. Show works it all out afresh
 * from the ladder and the run model and keeps nothing between calls, so it has to be called again
 * when either changes. Without a ladder the whole block is hidden.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Challenges;

/// <summary>Whether a run would count for the ladder at the moment, and for how long that stays so.</summary>
public sealed class CanyonChallengeLadderInfoController : ControllerBase
{
    [Authored] private TooltipProviderController _infoButton;
    [Authored] private Text _activeScoreLabel;
    [Authored] private Text _inactiveMessageLabel;
    [Authored] private MainTimerController _timer;

    public void Show(GameManager manager)
    {
        var ladder = CanyonChallengeDialogContextFactory.GetLadder(manager);
        Owner.SetActive(ladder is not null);
        if (ladder is null)
            return;

        var run = manager.LadderManager.CanyonLadderManager.Model;
        // A started run is judged by the ladder it was entered for, not by what is running now: a
        // run begun under ladder A does not count once B has replaced it. Before a start, the
        // current ladder's state decides.
        var counts = run.IsChallengeStarted ? run.LadderWasActive && run.ParticipateLadderId == ladder.Id : ladder.State.IsRunning;
        _activeScoreLabel.Owner.SetActive(counts);
        _activeScoreLabel.SetLocalizedText("ui_arena_info_score".ToLocalized(run.IsChallengeStarted ? run.Score : 0));
        _inactiveMessageLabel.Owner.SetActive(!counts);
        _inactiveMessageLabel.Term = run.IsChallengeStarted ? "ui_canyon_leaderboard_not_active_text" : "ui_canyon_altar_no_start_label";
        // The explanation is offered just for a started run that does not count.
        _infoButton.Owner.SetActive(!counts && run.IsChallengeStarted);
        _infoButton.Setup(
            () => TooltipModel.BuildFromText("", "ui_canyon_leaderboard_not_active_button_tip_text".ToLocalized(), manager.RunningWorld));

        var hint = ladder.State.StateType == LadderStateType.Preview ? "ui_ladder_canyon_start_time" : "ui_ladder_canyon_expire_time";
        // Clamped so that a ladder whose end has passed shows 0 rather than a negative time.
        _timer.SetStatusTimer(!counts, Math.Max(0, ladder.State.EndTs - manager.TsNow.Now), hint);
    }
}
