using Murvel.Client.Challenges;

namespace Murvel.Client.Characters;

/// <summary>The ladders' window shows its ladders, and somebody is ranked on one.</summary>
public sealed class BrkIsLeaderboardLoaded : BrkConditional
{
    protected override bool Holds() =>
        Context.GameManager.DialogsManager.GetFullscreenDialog() is LeaderboardDialog dialog && dialog.IsFullyLoaded()
        && Context.GameManager.LadderManager.Ladders.Any(static ladder => ladder.Records.Count > 0);
}
