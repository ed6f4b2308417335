/*
 * Works through the completed ladders one at a time, driven by callbacks. Check collects them on a
 * stack and starts RewardLadders, which takes one, claims it and is called again once its dialogs
 * are closed. An empty stack ends the run with onSuccess; a refused claim ends it at once with
 * onFail and leaves the rest unclaimed. State tells which of these holds: Loading, Idle or Error.
 */
using Murvel.Client.Core;
using Murvel.Model.Challenges;
using Murvel.Shared.Data;

namespace Murvel.Client.Challenges;

/// <summary>Settles the seasons that are over, the last one first: claims each at the server, pays it, and shows what it brought.</summary>
public sealed class CompleteLaddersHandler(GameManager manager)
{
    /// <summary>Seconds until the player sees that the game waits.</summary>
    private const float WaitDelay = 2;

    private Stack<LadderModel> _ladderModels = [];
    private Action? _onSuccess;
    private Action? _onFail;

    public LoadingProcessState State { get; private set; }

    private AbstractLadderManager Ladders => manager.LadderManager;
    private object UseCase => manager.IngameMaintenance.UseCases.LeaderBoardDialog;

    public void Check(Action? onSuccess, Action? onFail)
    {
        (State, _onSuccess, _onFail) = (LoadingProcessState.Loading, onSuccess, onFail);
        // The ladders are picked once here, so one that completes during the run waits for the
        // next Check.
        _ladderModels = new(Ladders.Ladders.Where(static ladder => ladder.State.StateType == LadderStateType.Complete));
        RewardLadders();
    }

    private void RewardLadders()
    {
        if (!_ladderModels.TryPop(out var ladder))
        {
            // Set before the callback, which may read State or start another Check.
            State = LoadingProcessState.Idle;
            _onSuccess?.Invoke();
            return;
        }

        // Each added action is removed again in both outcomes, OnUseLadder and OnRefused; a new
        // outcome has to do the same.
        manager.IngameMaintenance.AddActionInProgress(UseCase, WaitDelay);
        Ladders.UseLadder(ladder.Id, () => OnUseLadder(ladder), OnRefused);
    }

    private void OnRefused()
    {
        manager.IngameMaintenance.RemoveActionInProgress(UseCase);
        State = LoadingProcessState.Error;
        _onFail?.Invoke();
    }

    private void OnUseLadder(LadderModel ladder)
    {
        manager.IngameMaintenance.RemoveActionInProgress(UseCase);
        // A ladder that paid nothing shows no dialog, not even for a change of division.
        if (ladder.CompleteReward is not { HasRewards: true } reward)
        {
            RewardLadders();
            return;
        }

        reward.Award();
        SendLadderAnalytics(ladder, reward);
        // The run goes on only through this callback. If it were dropped, State would stay Loading
        // and neither onSuccess nor onFail would come.
        manager.DialogsManager.Get<LadderGetRewardDialog>()!.Show(ladder, () => ShowLadderDivisionChange(ladder));
    }

    private void ShowLadderDivisionChange(LadderModel over)
    {
        // The change of division is shown only for the last ladder on the stack, and only if a
        // next season exists in a different division. Otherwise the run simply continues.
        if (_ladderModels.Count > 0 || NextSeasonOf(over) is not { } next || next.Division == over.Division)
        {
            RewardLadders();
            return;
        }

        // Only a rise in the spirit cave has its own dialog; a fall there uses the common one.
        var isCave = over.LadderViewId == manager.RunningWorld.References.LadderSystem.SpiritCaveLadderViewId;
        LadderDivisionDialog dialog = isCave && next.Division > over.Division
            ? manager.DialogsManager.Get<SpiritCaveLadderPromotionDialog>()!
            : manager.DialogsManager.Get<LadderPromotionDialog>()!;
        dialog.Show(over, next, RewardLadders);
    }

    private LadderModel? NextSeasonOf(LadderModel over) => Ladders.GetLadderModelByViewId(over.LadderViewId);

    private void SendLadderAnalytics(LadderModel ladder, LadderCompleteReward reward)
    {
        // From division 2 to 3 the change is 1, which is sent as "increase". Without a next season
        // it is 0, sent as "stay".
        var change = (NextSeasonOf(ladder)?.Division ?? ladder.Division) - ladder.Division;
        var status = change == 0 ? "stay" : change > 0 ? "increase" : "decrease";
        foreach (var result in reward.RewardResults ?? [])
            manager.AnalyticsManager.SendResourceGainedLadder(result, ladder, status);
        if (reward.GoldAmount < 1)
            return;

        manager.AnalyticsManager.SendGainGoldLadder(
            ladder.Id, ladder.DivisionViewDescription?.AnalyticsId, reward.GoldAmount, ladder.ViewDescription.AnalyticsLadderName,
            ladder.Division, ladder.PlayerRecord.Position, ladder.Division);
    }
}
