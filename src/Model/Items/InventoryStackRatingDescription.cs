using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>A grade of quality, earned by the sum of an item's modifiers.</summary>
public sealed class InventoryStackRatingDescription(string id, RawNode node) : Description(id)
{
    /// <summary>The highest score that still has this rating.</summary>
    public double Score { get; } = node.GetDouble("score");

    /// <summary>A broken item of this rating stays in its cell, to be repaired.</summary>
    public bool SaveBroken { get; } = node.GetBool("save_broken");

    public string InventoryIcon { get; } = node.GetAddress("inventory_icon");
    public string TooltipIcon { get; } = node.GetAddress("tooltip_icon");
}
