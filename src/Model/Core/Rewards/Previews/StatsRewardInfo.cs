/*
 * Holds an item's stats for display, filled in one of two ways. The first constructor generates a
 * value per stat and records its bounds; the second copies settled values and leaves both bound
 * maps empty.
 */
using Murvel.Model.Items;

namespace Murvel.Model.Core;

/// <summary>The stats of an item in a preview, by their ids.</summary>
public sealed class StatsRewardInfo
{
    /// <summary>Draws the values once.</summary>
    public StatsRewardInfo(
        InventoryStackDescription item, IReadOnlyDictionary<string, IAmount> stats, IReadOnlyDictionary<string, IAmount>? flucts,
        World world)
    {
        foreach (var (stat, amount) in stats)
        {
            MinValues[stat] = (float)amount.GetMin();
            MaxValues[stat] = (float)amount.GetMax();
            Values[stat] = (float)amount.Generate(world.Player, world);
            // Only a stat that has a modifier gets an entry in Flucts, so readers must expect
            // missing keys.
            if (flucts?.GetValueOrDefault(stat) is { } modifier)
                Flucts[stat] = item.Stats[stat].GetFluct((float)modifier.Generate(world.Player, world));
        }
    }

    /// <summary>Settled values, which have no minimum and no maximum.</summary>
    public StatsRewardInfo(IReadOnlyDictionary<string, float> stats, IReadOnlyDictionary<string, float> flucts) =>
        (Values, Flucts) = (new(stats), new(flucts));

    public Dictionary<string, float> Values { get; } = [];

    public Dictionary<string, float> Flucts { get; } = [];

    public Dictionary<string, float> MinValues { get; } = [];

    public Dictionary<string, float> MaxValues { get; } = [];

    /// <summary>
    /// The lowest bound across all stats, not per stat: minimums of 2 and 5 give 2. Throws when
    /// MinValues is empty.
    /// </summary>
    public float GetMin() => MinValues.Values.Min();

    public float GetMax() => MaxValues.Values.Max();
}
