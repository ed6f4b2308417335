using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>One rung of a top-up offer.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
[TypeKey<TopUpOfferItemDescription>("default")]
public sealed class TopUpOfferItemDescription(RawNode node, References references) : TypedDescription("", node)
{
    public IReward Reward { get; } = references.Rewards[node.GetString("reward_id")].Reward;

    /// <summary>Where its progress bar starts.</summary>
    public int MinThreshold { get; } = node.GetInt("min_threshold");

    /// <summary>Where it is reached.</summary>
    public int MaxThreshold { get; } = node.GetInt("max_threshold");

    /// <summary>Its place in the ladder, by which saves know it.</summary>
    public int Order { get; } = node.GetInt("order");
}
