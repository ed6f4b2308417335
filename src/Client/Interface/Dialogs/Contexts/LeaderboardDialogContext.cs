namespace Murvel.Client.Interface;

/// <summary>Opens the ladders.</summary>
/// <param name="ladderViewId">The one to show first.</param>
public sealed class LeaderboardDialogContext(string? ladderViewId = null) : DialogContext("leaderboard")
{
    public string? LadderViewId => ladderViewId;
}
