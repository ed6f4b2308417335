/*
 * Looks up a season's rewards when it is made and pays them out through Award. What each reward
 * returns is gathered by Add into one flat list, in which results for the same resource or inbox
 * item are merged.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Challenges;

/// <summary>What the player has won in a season. Its gold is paid by the server.</summary>
public sealed class LadderCompleteReward(RewardedLadderData data, string ladderId, World world)
{
    public List<IReward> Rewards { get; } = data.Rewards.ConvertAll(id => world.References.Rewards[id].Reward);

    /// <summary>Each resource and each item of the inbox once; null until it is awarded.</summary>
    public List<IRewardResult>? RewardResults { get; private set; }

    /// <summary>
    /// 0 when the server sent no gold.
    /// </summary>
    public int GoldAmount { get; } = data.Coins.GetValueOrDefault(Player.GoldResourceId);

    public bool HasRewards => Rewards.Count > 0;

    public bool IsAwarded => RewardResults is { Count: > 0 };

    public void Award()
    {
        // Filled results show that the rewards were paid, so a second call doesn't pay them again.
        if (IsAwarded)
            return;

        world.Player.Deliveries.TryAdd(ladderId);
        RewardResults = [];
        foreach (var reward in Rewards)
            Add(RewardResults, reward.Award(world.Player, world));
    }

    /// <summary>
    /// Nested composites are unpacked into the same list, so duplicates meet across rewards.
    /// Example: resource a, then a composite of a and item b, leaves two entries, with the second a
    /// merged into the first.
    /// </summary>
    private static void Add(List<IRewardResult> results, IRewardResult result)
    {
        switch (result)
        {
            case CompositeRewardResult composite:
                composite.RewardResults.ForEach(inner => Add(results, inner));
                break;
            case StaticResourceRewardResult resource
                when results.OfType<StaticResourceRewardResult>()
                    .FirstOrDefault(each => each.ResourceId == resource.ResourceId) is { } same:
                same.Merge(resource);
                break;
            case ShopInboxRewardResult item
                when results.OfType<ShopInboxRewardResult>().FirstOrDefault(each => each.ItemId == item.ItemId) is { } same:
                same.Merge(item);
                break;
            default:
                results.Add(result);
                break;
        }
    }
}
