using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Daily rewards give more coins.</summary>
public sealed class VipDailyCoinsDescription(RawNode node)
{
    public float CoinsRewardMultiplier { get; } = node.GetFloat("value_multiplier", 1);
}
