using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>
/// Numbered objects of a location: "items" holds the entries by number, "index" the next free number. An entry names its
/// design under "description_id" and keeps its state under "item".
/// </summary>
internal static class ObjectCollection
{
    public static void Add(RawNode collection, params ReadOnlySpan<RawNode> entries)
    {
        int index = collection.GetInt("index");
        var items = collection.TryGetNode("items");
        foreach (var entry in entries)
            items.Add((index++).ToStringLookup(), entry);
        collection["index"] = index;
    }

    /// <summary>A building that is finished by bringing items, with nothing brought yet.</summary>
    /// <param name="rotation">Quarter turns.</param>
    public static RawNode BuildBuildingCollection(string id, int x, int y, int rotation = 0)
    {
        var building = new RawNode { ["_t"] = "collection" };
        if (rotation > 0)
            building["rotation"] = rotation;
        building["collection"] = new RawNode();
        building["x"] = x;
        building["y"] = y;
        return new RawNode { ["description_id"] = id, ["item"] = building };
    }
}
