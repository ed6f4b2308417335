/*
 * Gathers the reward of each item in the drop table and passes the list to the base constructor.
 */
using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>Shows all that a drop table can give.</summary>
[TypeKey<IRewardInfo>("stack_collection")]
public sealed class StackCollectionRewardInfo(StackCollectionReward reward, World world)
    : NestedRewardInfo(GetAllRewards(reward, world), world)
{
    private static IEnumerable<IReward> GetAllRewards(StackCollectionReward reward, World world)
    {
        List<IReward?> rewards = [];
        reward.Description.EvaluateItems(item => rewards.Add(item.Reward), world, allItems: true);
        // Items without a reward were added as null, and OfType leaves those out.
        return rewards.OfType<IReward>();
    }
}
