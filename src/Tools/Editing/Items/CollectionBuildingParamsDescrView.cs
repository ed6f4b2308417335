/*
 * Turns the "stack_ids" node, a map of item ids to amounts, into editable lines and back.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>The amounts of a collection's items.</summary>
[TypeKey<BuildingParamsDescrView>("collection")]
public sealed class CollectionBuildingParamsDescrView : BuildingParamsDescrView
{
    /// <summary>Each as "item amount".</summary>
    public List<string> Collections { get; set; } = [];

    public override void Load(RawNode node)
    {
        base.Load(node);
        var amounts = node.GetNode("stack_ids");
        // An id "wood" with amount 5 becomes the line "wood 5".
        Collections = [.. amounts.Keys.Select(id => $"{id} {amounts.GetInt(id)}")];
    }

    public override void Save(RawNode node)
    {
        base.Save(node);
        var amounts = new RawNode();
        foreach (var entry in Collections)
        {
            // Exactly one space must part id and amount: "wood", "wood  5" with two spaces, "wood
            // x" and a second "wood" line all throw.
            if (entry.Split(' ') is not [var id, var amount] || !int.TryParse(amount, out var count) || !amounts.TryAdd(id, count))
                throw new FormatException($"{Owner.Path}: '{entry}' isn't an item and its amount, or the item occurs twice");
        }

        node["stack_ids"] = amounts;
    }
}
