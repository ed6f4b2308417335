using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>
/// Ways to the locations of a save and what is built there. What is missing reads as a new empty object outside the save.
/// </summary>
internal static class Locations
{
    /// <summary>Every location by its id, the home among them.</summary>
    public static IEnumerable<(string Id, RawNode Location)> All(RawNode data)
    {
        var groups = data.TryGetNode("global_map_locations");
        foreach (string group in groups.Keys)
        {
            foreach ((string id, var location) in InGroup(data, group))
                yield return (id, location);
        }
    }

    public static IEnumerable<(string Id, RawNode Location)> InGroup(RawNode data, string group)
    {
        var locations = data.TryGetPath("global_map_locations", group, "locations");
        foreach (string id in locations.Keys)
            yield return (id, locations.TryGetNode(id));
    }

    /// <summary>The main location of a group: it has the group's id.</summary>
    public static RawNode Of(RawNode data, string id) => data.TryGetPath("global_map_locations", id, "locations", id);

    /// <summary>The entries of buildings, since data version 65.</summary>
    public static RawNode Buildings(RawNode location) => location.TryGetPath("builder", "buildings", "items");

    /// <summary>The entries of buildings before data version 65.</summary>
    public static RawNode Furnitures(RawNode location) => location.TryGetPath("builder", "furnitures", "items");

    /// <summary>What a building holds and does. While it is being rebuilt, that is kept inside the construction.</summary>
    public static RawNode BuildingState(RawNode entry)
    {
        var item = entry.TryGetNode("item");
        return item.ContainsKey("preserved_building_data") ? item.GetNode("preserved_building_data") : item;
    }
}
