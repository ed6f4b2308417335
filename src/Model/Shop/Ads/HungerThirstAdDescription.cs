/*
 * Reads the two restore amounts from the same node from which the base class takes the placement
 * id, show limit and cooldown.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The ad that restores hunger and thirst.</summary>
public sealed class HungerThirstAdDescription(RawNode node) : PlacementAdDescription(node)
{
    public int HungerRestoreValue { get; } = node.GetInt("hunger_restore_value");

    public int ThirstRestoreValue { get; } = node.GetInt("thirst_restore_value");
}
