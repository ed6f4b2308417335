using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The pet feeder holds more.</summary>
public sealed class VipFeederDescription(RawNode node)
{
    public float CapacityMultiplier { get; } = node.GetFloat("value_multiplier");
}
