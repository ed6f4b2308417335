/*
 * Opens the leaderboard fullscreen with a fresh context, whatever the target, which is neither
 * checked nor read here.
 */
namespace Murvel.Client.Battle.Use.Challenges;

/// <summary>Opens the ladders.</summary>
[TypeKey<UseBehaviorBase>("arena_leaderboard")]
public sealed class UseArenaLeaderboardBehaviour(BattleController battle) : UseBehaviorBase(battle)
{
    protected override void Action(IUseTargetController target) => Dialogs.ShowFullscreenDialog(new LeaderboardDialogContext());
}
