/*
 * Builds the stats of one item type and sums up in flags what they can do. It also converts
 * modifiers from design data into the fluctuations that stacks save.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>The stats of the item type with the same id.</summary>
public sealed class InventoryStackStatsDescription : Description
{
    public const string ItemLevelStat = "item_level";
    public const string SecondQuickCellEnabledStat = "second_quick_cell_enabled";

    public InventoryStackStatsDescription(string id, RawNode node)
        : base(id)
    {
        Stats = new() { CollectionName = $"stats of {id}" };
        foreach (string statId in node.Keys)
            Stats.Add(statId, new InventoryStackStatDescription(statId, node.GetNode(statId)));

        // The flags are taken before the item level is added, because its own wide range would
        // count as mutable.
        HasMutableStats = Stats.Values.Any(stat => stat.IsMutable);
        HasFluctuations = Stats.Values.Any(stat => stat.HasFluct);
        HasStatsByLevel = Stats.Values.Any(stat => stat.HasByLevel);
        // A level that the record lists itself is kept. The added one starts at 1 if any stat has
        // a level table, otherwise at 0.
        if (HasMutableStats)
            Stats.TryAdd(ItemLevelStat, InventoryStackStatDescription.CreateItemLevel(min: HasStatsByLevel ? 1 : 0));
        // Max throws on an empty sequence, so a type without stats gets 0.
        MaxLevel = Stats.Values.Select(stat => stat.MaxLevel).DefaultIfEmpty().Max();
    }

    public Descriptions<InventoryStackStatDescription> Stats { get; }
    public bool HasMutableStats { get; }
    public bool HasFluctuations { get; }
    public bool HasStatsByLevel { get; }
    public int MaxLevel { get; }

    /// <summary>Reads modifiers by stat id and gives the fluctuations that a stack saves for them.</summary>
    public Dictionary<string, float> ReadFlucts(RawNode node, string key) =>
        node.GetFloatDictionary(key).ToDictionary(pair => pair.Key, pair => Stats[pair.Key].GetFluct(pair.Value));
}
