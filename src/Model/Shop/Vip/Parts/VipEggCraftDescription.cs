/*
 * Reads the number by which hatching time is divided; without a value it is 1, which changes
 * nothing.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Eggs hatch faster.</summary>
public sealed class VipEggCraftDescription(RawNode node)
{
    public float CraftTimeDenominator { get; } = node.GetFloat("craft_time_denominator", 1);
}
