/*
 * Asks the server for the ladders, then for the rewards of completed ones, and works out when to
 * ask next. Poll starts a round only if none is running, the player's location allows it, and it
 * is due or forced. Either request can fail the round; both outcomes meet in Complete, which sets
 * State, plans the next time and tells the listeners.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Client.Challenges;

/// <summary>Decides when the server is asked about the ladders: now and then, when a phase ends, and again after a failure.</summary>
public sealed class LadderPollingManager(AbstractLadderManager ladders)
{
    private const double PollDelayInSeconds = 120;

    private readonly ProgressiveTimeOut _errorTimeOut = ProgressiveTimeOut.Create();
    private double _nextPollTs;

    public event Action? OnPollingStart;

    /// <summary>After a failure too.</summary>
    public event Action? OnPollingComplete;

    public LoadingProcessState State { get; private set; }

    public PollingMode PollingMode { get; private set; }

    public int ErrorTimeoutInSeconds => _errorTimeOut.CurrentTimeOut;

    private World World => ladders.World;

    private bool IsAllowedHere => !World.GlobalMapMovement.IsInsideLocation
        || World.References.LadderSystem.AllowPollingLocations.Contains(World.GlobalMapMovement.GlobalMapLocationDescription.Id);

    public void SetPollingMode(PollingMode mode)
    {
        PollingMode = mode;
        CalculatePollTs();
    }

    /// <param name="force">Even if it isn't due.</param>
    public void Poll(bool force)
    {
        // Force skips only the due time; a running round or a location that isn't allowed still
        // stops it.
        if (State != LoadingProcessState.Loading && (force || World.TsNow.Now >= _nextPollTs) && IsAllowedHere)
            StartPolling();
    }

    private void StartPolling()
    {
        State = LoadingProcessState.Loading;
        OnPollingStart?.Invoke();
        // Taken before the requests, so that the cleanup gets a time from before this round's
        // replies.
        var startTs = World.TsNow.Now;
        ladders.GetLadders(() => ladders.GetCompletedLaddersRewards(Succeed, Fail), Fail);

        void Fail() => Complete(LoadingProcessState.Error);

        void Succeed()
        {
            ladders.CleanupOutOfSyncLadders(startTs);
            SendAnalyticsOnComplete();
            Complete(LoadingProcessState.Idle);
        }
    }

    private void Complete(LoadingProcessState state)
    {
        State = state;
        // Must follow the change of State, which picks the rule, and precede the change of the
        // timeout, so that the first failure waits the first stage and not the second.
        CalculatePollTs();
        if (state == LoadingProcessState.Error)
            _errorTimeOut.SetNextTimeoutStage();
        else
            _errorTimeOut.Reset();
        OnPollingComplete?.Invoke();
    }

    /// <summary>After a failure a phase that has ended waits like everything else, or the server would be asked in every frame.</summary>
    private void CalculatePollTs()
    {
        var now = World.TsNow.Now;
        // With now at 1000 in Background, a phase ending at 1050 wins over 1120; in Dialog only
        // the ends of phases count. The appended value also keeps Min from throwing when no ladder
        // passes the filter.
        _nextPollTs = State == LoadingProcessState.Error
            ? now + ErrorTimeoutInSeconds
            : ladders.Ladders.Select(ladder => ladder.State)
                .Where(state =>
                    state.StateType is not (LadderStateType.Undefined or LadderStateType.Complete) && state.EndTs > state.SyncTs)
                .Select(state => state.EndTs)
                .Append(PollingMode == PollingMode.Background ? now + PollDelayInSeconds : double.PositiveInfinity)
                .Min();
    }

    private void SendAnalyticsOnComplete()
    {
        var cache = World.Player.LadderPlayerCache;
        foreach (var ladder in ladders.Ladders)
        {
            if (cache.GetLastLadderState(ladder.Id) > LadderStateType.Qualification
                || ladder.State.StateType < LadderStateType.Participation)
                continue;

            // Without a history entry the division is compared with itself, which gives "stay";
            // from 2 to 3 gives "increase".
            var before = ladders.HistoryModel.GetHistoryModel(ladder.LadderViewId)?.Division ?? ladder.Division;
            World.Providers.Analytics.SendLadderQualificationDone(
                ladder, before == ladder.Division ? "stay" : before < ladder.Division ? "increase" : "decrease");
        }

        // Only after the loop, which needs the states of the previous round to see which ladders
        // have just left qualification.
        cache.Refresh(ladders.Ladders);
    }
}

/// <summary>How the last poll stands.</summary>
public enum LoadingProcessState
{
    Idle = 0,
    Loading = 1,
    Error = 2,
}

/// <summary>While the ladders' window is open, its list isn't changed without a reason.</summary>
public enum PollingMode
{
    Background = 0,
    Dialog = 1,
}
