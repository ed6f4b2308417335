/*
 * Base of the dialog's pages, with empty defaults for showing, hiding and taking a context,
 * followed by the two pages that add nothing but their state type.
 */
using Murvel.Client.Interface;

namespace Murvel.Client.Challenges;

/// <summary>A page of the <see cref="LeaderboardDialog"/>.</summary>
public abstract class LeaderboardState : AbstractState<LeaderboardDialogState>
{
    protected AbstractLadderManager Ladders => Manager.LadderManager;

    /// <summary>
    /// Takes the id of the ladder to open. A page that doesn't override this ignores it.
    /// </summary>
    public virtual void SetContext(string? ladderViewId)
    {
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }
}

public sealed class LeaderboardNoLadderState : LeaderboardState
{
    public override LeaderboardDialogState StateType => LeaderboardDialogState.NoLeaderboards;
}

public sealed class LeaderboardBanState : LeaderboardState
{
    public override LeaderboardDialogState StateType => LeaderboardDialogState.Ban;
}
