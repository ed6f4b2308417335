using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>Ways to the player's home in a save. What is missing reads as a new empty object outside the save.</summary>
internal static class HomeLocation
{
    public static RawNode Of(RawNode data) => data.TryGetPath("global_map_locations", "home", "locations", "home");

    /// <summary>The collection of buildings as it was called before data version 65.</summary>
    public static RawNode Furnitures(RawNode data) => Of(data).TryGetPath("builder", "furnitures");

    /// <summary>The entries of buildings before data version 65.</summary>
    public static IEnumerable<RawNode> FurnitureItems(RawNode data) => Furnitures(data).TryGetNode("items").GetNodes();

    /// <summary>Gives buildings other designs. Each is looked up once: renames do not chain.</summary>
    public static void RenameFurnitures(RawNode data, IReadOnlyDictionary<string, string> renameTable)
    {
        foreach (var entry in FurnitureItems(data))
        {
            if (renameTable.TryGetValue(entry.GetString("description_id"), out string? id))
                entry["description_id"] = id;
        }
    }

    /// <summary>One of "loot_objects", "resource_objects" and "characters".</summary>
    public static RawNode Objects(RawNode data, string kind) => Of(data).TryGetPath("location_generated_data", kind);

    /// <summary>The workbench of a building, also while the building is being rebuilt.</summary>
    public static RawNode Workbench(RawNode entry)
    {
        var item = entry.TryGetNode("item");
        var workbench = item.TryGetNode("workbench");
        return workbench.Count > 0 ? workbench : item.TryGetPath("preserved_building_data", "workbench");
    }
}
