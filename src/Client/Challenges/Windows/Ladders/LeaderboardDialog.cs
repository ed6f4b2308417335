/*
 * Runs the leaderboard dialog as a state machine that enters Loading on each show and again when a
 * poll starts. Showing the dialog sets polling to dialog mode and forces a poll; hiding it returns
 * polling to background mode and leaves the current state. The ladder id from the context goes to
 * the states, not to the dialog itself.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

public enum LeaderboardDialogState
{
    Loading = 0,
    NoLeaderboards = 1,
    Main = 2,
    Retry = 3,
    Ban = 4,
}

/// <summary>The ladders. It asks the server and settles the seasons that are over before it shows any.</summary>
[TypeKey<DialogController>(LeaderboardDialog.Id)]
public sealed class LeaderboardDialog : DialogPanelController
{
    public const string Id = "leaderboard";

    private readonly UiFsm<LeaderboardDialogState> _fsm = new();

    [Authored] private LeaderboardState[] _states;

    private LadderPollingManager Polling => _manager.LadderManager.PollingManager;

    /// <summary>
    /// Retry, Ban and NoLeaderboards are ends of loading too, but they count as not loaded here.
    /// </summary>
    public bool IsFullyLoaded() => _fsm.IsStateActive(LeaderboardDialogState.Main);

    protected override void OnInit()
    {
        _fsm.Init(_manager);
        foreach (var state in _states)
        {
            state.Root.SetActive(false);
            _fsm.AddState(state);
        }
    }

    protected override void OnDispose() => _fsm.Dispose();

    protected override void OnShow()
    {
        Polling.SetPollingMode(PollingMode.Dialog);
        Polling.Poll(force: true);
        ListenWhileShown(Polling, nameof(Polling.OnPollingStart), OnPollingStart);
        // Entered directly, so the first Loading does not depend on the start event of the poll
        // above.
        _fsm.ChangeState(LeaderboardDialogState.Loading);
    }

    protected override void OnHide()
    {
        Polling.SetPollingMode(PollingMode.Background);
        _fsm.Hide();
    }

    protected override bool TrySetContext(DialogContext context)
    {
        // A context of another type gives the states a null id, and the result below is then
        // false.
        foreach (var state in _states)
            state.SetContext((context as LeaderboardDialogContext)?.LadderViewId);
        return context is LeaderboardDialogContext;
    }

    protected override DialogContext MakeDefaultContext() => new LeaderboardDialogContext();

    private void OnPollingStart()
    {
        if (!_fsm.IsStateActive(LeaderboardDialogState.Loading))
            _fsm.ChangeState(LeaderboardDialogState.Loading);
    }
}
