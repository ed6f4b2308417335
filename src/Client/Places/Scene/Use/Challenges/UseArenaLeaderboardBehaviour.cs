/*
 * Opens the leaderboard dialog on use, whatever the target is.
 */
using Murvel.Client.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Opens the ladders.</summary>
[TypeKey<UseBehaviorBase>("arena_leaderboard")]
public sealed class UseArenaLeaderboardBehaviour(BattleController battle) : UseBehaviorBase(battle)
{
    protected override void Action(IUseTargetController target) => Dialogs.ShowFullscreenDialog(new LeaderboardDialogContext());
}
