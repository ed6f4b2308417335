/*
 * Numbers the player's character, the owned pets and the objects of each location from one
 * InstanceIds, then mends the references kept elsewhere, in the invasion statistics and the shop
 * lists. The building remaps of all locations are collected first, because a shop item can point
 * to any of them. Saving the ids comes last, after HomeAdditions has taken its own numbers.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration65;

/// <summary>
/// Objects used to be numbered for each kind and location. Now everything in the world has a number of its own, and all
/// that refers to an object follows it.
/// </summary>
public sealed class Migration65_GlobalInstanceIds : Migration
{
    private const string Home = "home";

    public override void Run(RawNode data)
    {
        var ids = new InstanceIds();
        var player = data.TryGetNode("player");
        player.Add("character_instance_id", ids.Take());
        var ownedPets = player.TryGetPath("pets", "owned_pets");
        foreach (string key in ownedPets.Keys)
            ownedPets.TryGetNode(key).Add("character_instance_id", ids.Take());

        var buildings = new Dictionary<string, IdRemap>();
        foreach ((string id, var location) in Locations.All(data))
        {
            var renumbering = new LocationRenumbering(ids, id, location);
            renumbering.Run();
            buildings.Add(id, renumbering.Buildings);
            if (id == Home)
            {
                // Attackers are keyed by the old ids of characters at home, so they must go
                // through that location's remap; an attacker that is no longer there gets a fresh
                // number.
                var invasions = player.TryGetPath("invasion", "statistics");
                invasions["attackers"] = renumbering.Characters.Rebuild(invasions.TryGetNode("attackers"));
            }
        }

        ItemWalker.ForEachShopList(data, list => RelinkBuildings(list, buildings));
        HomeAdditions.Add(data, ids, buildings.GetValueOrDefault(Home)?.Count ?? 0);
        ids.Save(data);
    }

    /// <summary>The shop can't sell what is for a building that is gone.</summary>
    private static void RelinkBuildings(RawList shopItems, Dictionary<string, IdRemap> buildings)
    {
        // Goes from the end, so that RemoveAt doesn't shift entries still to be visited.
        for (int i = shopItems.Count - 1; i >= 0; i--)
        {
            var item = shopItems.GetNode(i);
            if (item.GetString("_t") is not ("building_collection" or "building_furniture"))
                continue;

            string location = item.GetString("location_id");
            string building = item.GetString("building_index");
            item.Remove("location_id");
            item.Remove("collection_id");
            item.Remove("building_index");
            // An empty location means home. Find takes no new number, unlike Exchange, so a
            // building that wasn't in the location gives null and its item is dropped.
            if (buildings.TryGetValue(location == "" ? Home : location, out var remap) && remap.Find(building) is { } id)
                item.Add("building_instance_id", id);
            else
                shopItems.RemoveAt(i);
        }
    }
}
