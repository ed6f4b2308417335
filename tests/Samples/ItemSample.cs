/*
 * Makes single item stacks and whole inventories for the other samples. Inventory calls a maker
 * for each cell it fills; Material, Any and Equipment fit that parameter, so a caller chooses what
 * kind of item goes in.
 */
using System.Globalization;
using Murvel.Shared.Data;

namespace Murvel.Samples;

/// <summary>Items and the inventories that hold them.</summary>
internal static class ItemSample
{
    public static InventoryStackData Material(Sample sample) =>
        Stack(sample.Pick(DesignIds.Materials(sample.Progress.Tier)), sample.Between(1, 20));

    /// <summary>
    /// 1 and 2 give equipment, 3 a consumable, 4 an egg, and anything from 5 up a material of the
    /// player's tier.
    /// </summary>
    public static InventoryStackData Any(Sample sample) => sample.Between(1, 10) switch
    {
        1 or 2 => Equipment(sample),
        3 => Stack(sample.Pick(DesignIds.Consumables), sample.Between(1, 20)),
        4 => Stack("mur_egg_earth_2", 1),
        _ => Material(sample),
    };

    public static LimitedInventoryStackData Stack(string id, int amount) => new() { Id = id, Amount = amount };

    public static DurabilityInventoryStackData Equipment(Sample sample) => Equipment(sample, sample.Pick(DesignIds.Equipment));

    /// <summary>
    /// Counts up the player's own counter before use, so instance ids differ within a player and
    /// the counter holds the last one given.
    /// </summary>
    public static DurabilityInventoryStackData Equipment(Sample sample, string id)
    {
        return new DurabilityInventoryStackData
        {
            Id = id,
            InstanceId = ++sample.Player.StackInstanceIdCounter,
            Durability = sample.Between(0.05, 1),
            Stats =
            {
                ["max_durability"] = sample.Between(100, 900),
                [id.Contains("armor", StringComparison.Ordinal) ? "armor" : "damage"] = sample.Between(5, 240),
            },
            Flucts = { ["max_durability"] = sample.Fraction(0.9, 1.1) },
        };
    }

    /// <summary>An inventory of which about the given share of cells is taken.</summary>
    public static InventoryData Inventory(
        Sample sample, string id, int cells, double filled, Func<Sample, InventoryStackData>? item = null)
    {
        var inventory = new InventoryData { Id = id };
        for (var i = 0; i < cells; i++)
        {
            // Drawn for each cell, so the number taken varies. A free cell still gets its entry,
            // with a null stack.
            var stack = sample.Chance(filled) ? (item ?? Any)(sample) : null;
            inventory.Cells.Add(i.ToString(CultureInfo.InvariantCulture), new InventoryCellData { Stack = stack });
        }

        return inventory;
    }
}
