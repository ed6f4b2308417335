namespace Murvel.Model.Vip.Parts;

/// <summary>Daily rewards give more coins.</summary>
public sealed class VipDailyCoinsDescription(RawNode node)
{
    public float CoinsRewardMultiplier { get; } = node.GetFloat("value_multiplier", 1);
}
