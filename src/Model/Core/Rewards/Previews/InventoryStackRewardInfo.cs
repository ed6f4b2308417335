/*
 * Builds a single entry for the item, generating the amount for the player. This draw is separate
 * from the one made on awarding, so a random amount may differ between the preview and the stack
 * received.
 */
using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>Shows an item, with one draw of its amount and stats.</summary>
[TypeKey<IRewardInfo>("inventory_stack")]
public sealed class InventoryStackRewardInfo(InventoryStackReward reward, World world) : RewardInfo
{
    protected override IEnumerable<SingleRewardInfo> BuildEntries(bool rebuild)
    {
        var item = world.References.InventoryStacks[reward.Stack];
        var entry = SingleRewardInfo.ForItem(item, reward.GetAmount(world.Player, world), isInbox: false, world);
        entry.StatsInfo = reward.Stats is null ? null : new StatsRewardInfo(item, reward.Stats, reward.Flucts, world);
        return [entry];
    }
}
