using Murvel.Client.Places;

namespace Murvel.Client.Company;

/// <summary>Lets a viewer of replays look round the real place, and then go on.</summary>
public sealed class ReplayController : FreeViewController
{
    private Action? _onSkipReplay;

    public bool ReplayMode => IsActive;

    /// <param name="onSkip">Called when the viewer has seen enough.</param>
    public void RunReplay(Action? onSkip)
    {
        _onSkipReplay = onSkip;
        Battle.BattleUiController.SetState(BattleUiState.Replay);
    }

    public void SkipReplay()
    {
        DisableReplayMode();
        var onSkip = _onSkipReplay;
        _onSkipReplay = null;
        onSkip?.Invoke();
    }

    /// <summary>Leaves the mode without telling whoever began it.</summary>
    public void DisableReplayMode()
    {
        if (ReplayMode)
            Battle.BattleUiController.SetState(BattleUiState.Default);
    }
}
