/*
 * Keeps each item both in a list, for the order, and in a dictionary, for lookup by id, with
 * AddItem filling the two together.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Everything that a run has placed.</summary>
public sealed class LocationGenResult
{
    public LocationGenResult()
    {
    }

    /// <summary>Reads what <see cref="ToDict"/> wrote.</summary>
    public LocationGenResult(RawNode node)
    {
        foreach (var item in node.GetNodeList("ItemsList"))
            AddItem(new ItemGenResult(item));
    }

    public bool Water { get; set; }

    public bool WaterVisual { get; set; }

    /// <summary>In the order of placing.</summary>
    public List<ItemGenResult> ItemsList { get; } = [];

    /// <summary>By generation id.</summary>
    public Dictionary<string, ItemGenResult> Items { get; } = [];

    public void AddItem(ItemGenResult itemGenResult)
    {
        ItemsList.Add(itemGenResult);
        // Throws on an id that is already there, so generation ids must be unique within a result.
        Items.Add(itemGenResult.GenerationId, itemGenResult);
    }

    public RawNode ToDict() => new() { ["ItemsList"] = new RawList(ItemsList.Select(item => item.ToDict())) };

    /// <summary>
    /// Order counts: the same items placed in another order are unequal. The counts are compared
    /// first because Zip stops at the shorter list.
    /// </summary>
    public bool EqualsForTest(LocationGenResult other) =>
        ItemsList.Count == other.ItemsList.Count && ItemsList.Zip(other.ItemsList).All(pair => pair.First.EqualsForTest(pair.Second));
}
