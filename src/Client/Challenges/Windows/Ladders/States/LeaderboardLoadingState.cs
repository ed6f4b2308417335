/*
 * Keeps the dialog on its loading page until the poll is idle and the check of completed ladders
 * has called back, then moves on to another page. CheckLadders runs on showing as well as on
 * OnPollingComplete, because the poll may have ended before the page began to listen.
 */
namespace Murvel.Client.Challenges;

/// <summary>Waits for the poll, and then for the rewards of finished seasons.</summary>
public sealed class LeaderboardLoadingState : LeaderboardState
{
    private CompleteLaddersHandler _handler = null!;

    public override LeaderboardDialogState StateType => LeaderboardDialogState.Loading;

    protected override void OnInit() => _handler = new CompleteLaddersHandler(Manager);

    protected override void OnShow()
    {
        if (Ladders.IsCheater)
        {
            GoOn(LeaderboardDialogState.Ban);
            return;
        }

        ListenWhileShown(Ladders.PollingManager, nameof(LadderPollingManager.OnPollingComplete), CheckLadders);
        CheckLadders();
    }

    protected override void OnHide() => EndListeningWhileShown();

    private void CheckLadders()
    {
        // In any other state of the poll nothing happens here and the next event asks again. A
        // check that is still loading isn't started twice.
        if (Ladders.PollingManager.State == LoadingProcessState.Error)
            GoOn(LeaderboardDialogState.Retry);
        else if (Ladders.PollingManager.State == LoadingProcessState.Idle && _handler.State != LoadingProcessState.Loading)
            _handler.Check(() => GoOn(CalculateNextState()), () => GoOn(LeaderboardDialogState.Retry));
    }

    private LeaderboardDialogState CalculateNextState() => Ladders.IsCheater ? LeaderboardDialogState.Ban
        : Ladders.Ladders.Count > 0 ? LeaderboardDialogState.Main
        : LeaderboardDialogState.NoLeaderboards;

    private void GoOn(LeaderboardDialogState state)
    {
        // OnHide ends the listening but not the handler's check, so its callbacks can come after
        // the page was left and must not move the dialog then.
        if (IsStateActive)
            StateController!.ChangeState(state);
    }
}
