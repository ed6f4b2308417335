/*
 * Tests an item type's real tier, rarity and tags against limits read from a design node.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>One alternative of a filter: an item passes when it meets every condition.</summary>
public sealed class InventoryStackFilterItemDescription(RawNode node)
{
    /// <summary>
    /// Tells a limit of 0 from no limit at all.
    /// </summary>
    public bool HasMinTier { get; } = node.ContainsKey("min_tier");
    public int MinTier { get; } = node.GetInt("min_tier");
    public bool HasMaxTier { get; } = node.ContainsKey("max_tier");
    public int MaxTier { get; } = node.GetInt("max_tier");
    public Rarity MinRarity { get; } = node.GetEnum<Rarity>("min_rarity");
    public List<string> Tags { get; } = node.GetStringList("tags");

    public bool Check(InventoryStackDescription item)
    {
        // Both tier limits are inclusive: 2 to 4 accepts 2 and 4. Rarities compare by their enum
        // order.
        if (HasMinTier && item.Tier < MinTier || HasMaxTier && item.Tier > MaxTier || item.Rarity < MinRarity)
            return false;

        // An empty list accepts any tags.
        foreach (string tag in Tags)
        {
            if (!item.Tags.Contains(tag))
                return false;
        }

        return true;
    }
}
