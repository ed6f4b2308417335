/*
 * Shows the stored values without a draw, so they match what the award passes to the inbox.
 */
using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>Shows an item for the inbox whose values are settled.</summary>
[TypeKey<IRewardInfo>("shop_inbox_fixed")]
public sealed class ShopInboxFixedRewardInfo(ShopInboxFixedReward reward, World world) : RewardInfo
{
    protected override IEnumerable<SingleRewardInfo> BuildEntries(bool rebuild)
    {
        var entry = SingleRewardInfo.ForItem(reward.Stack, reward.Amount, isInbox: true, world);
        // Flucts are read only along with stats; an item with flucts alone gets no stats display.
        entry.StatsInfo = reward.Stats.Count == 0 ? null : new StatsRewardInfo(reward.Stats, reward.Flucts);
        return [entry];
    }
}
