/*
 * Opens the reward dialog for the building at its location, once the base class has found nothing
 * to repair or attack.
 */
using Murvel.Client.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Shows what a building gives.</summary>
[TypeKey<UseBehaviorBase>("reward_building")]
public sealed class UseRewardBuildingBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override void Open(IBuildingUseTarget target) =>
        Manager.DialogsManager.ShowFullscreenDialog(new RewardBuildingDialogContext(target.Building, Location));
}
