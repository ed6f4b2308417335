using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>Shows an item for the inbox, with one draw of its amount and stats.</summary>
[TypeKey<IRewardInfo>("shop_inbox")]
public sealed class ShopInboxRewardInfo(ShopInboxReward reward, World world) : RewardInfo
{
    protected override IEnumerable<SingleRewardInfo> BuildEntries(bool rebuild)
    {
        var entry = SingleRewardInfo.ForItem(reward.Stack, reward.GetAmount(world.Player, world), isInbox: true, world);
        entry.StatsInfo = reward.Stats.Count == 0
            ? null
            : new StatsRewardInfo(reward.Stack, reward.Stats, reward.FluctModifierAmounts, world);
        return [entry];
    }
}
