/*
 * Converts a save to the new economy and to a map whose ways are opened by geoblockers. Run first
 * settles retired items, location by location where objects are concerned, and collects what the
 * player is owed in a single Compensation. Then it moves the bridge and boat buildings to the
 * locations where the geoblockers stand, tidies the home location, closes the foothill to players
 * below level 40 and renames the island in the player's records. The compensation is added to the
 * save at the end, when all debts are known.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration74;

/// <summary>
/// The fourth tier has other resources and buildings, and the ways between the locations are closed until a player is ready
/// for what lies behind them.
/// </summary>
public sealed class Migration74_MigrationNewEconomy20 : Migration
{
    private const string Home = "home";
    private const string Foothill = "mur_loc_farm_region_1_foothill";
    private const string OldIsland = "mur_loc_farm_region_1_island";
    private const string Island = "mur_loc_farm_region_2_island";

    /// <summary>From this level on, players keep the foothill that they have opened.</summary>
    private const int FoothillLevel = 40;

    /// <summary>
    /// Each way has two rows, one for the construction and one for the finished building, so a
    /// player keeps whichever state was reached. The foothill bridge moves to the forest, and the
    /// canyon boat to the foothill.
    /// </summary>
    private static readonly (string Source, string OldId, string Target, string NewId, string Tag)[] _moveTable =
    [
        (Foothill, "mur_construction_region_1_foothill_bridge",
            "mur_loc_farm_region_1_forest", "mur_construction_geoblocker_t2", "forest_to_foothill_go"),
        (Foothill, "mur_building_region_1_foothill_bridge",
            "mur_loc_farm_region_1_forest", "mur_building_geoblocker_t2", "forest_to_foothill_go"),
        ("mur_loc_farm_region_1_canyon", "mur_construction_region_1_canyon_boat",
            Foothill, "mur_construction_geoblocker_t3", "foothill_bridge"),
        ("mur_loc_farm_region_1_canyon", "mur_building_region_1_canyon_boat",
            Foothill, "mur_building_geoblocker_t3", "foothill_bridge"),
    ];

    /// <summary>
    /// These names are compared in full, unlike location ids, for which containing the word
    /// foothill is enough.
    /// </summary>
    private static readonly string[] _foothillEntrances =
        ["foothill_cave_2_teleport", "foothill_cave_1_teleport", "foothill_mine_teleport", "foothill_sub_1_teleport"];

    public override void Run(RawNode data)
    {
        var owed = new Compensation(74) { TellsZeroAmounts = false };
        var retired = new RetiredItems();
        retired.DismantleStacks(data, owed);
        foreach ((_, var location) in Locations.All(data))
            retired.ExchangeObjects(location, owed);

        // Moving comes before CloseFoothill, which removes the whole foothill location: a bridge
        // still standing there would be lost instead of reaching the forest. A boat moved into the
        // foothill goes with it if the player is below level 40.
        foreach (var (source, oldId, target, newId, tag) in _moveTable)
            MoveBuildings(Locations.Of(data, source), oldId, Locations.Of(data, target), newId, tag);
        ClearHome(HomeLocation.Of(data));
        if (StoryBattlepass.Level(data) < FoothillLevel)
            CloseFoothill(data);
        RenameIsland(data.TryGetNode("player"));

        // With nothing owed, the save gets no compensation entry.
        if (!owed.IsEmpty)
            owed.AddCompensation(data);
    }

    /// <summary>A location that has not been made yet will come with its own buildings: then there is nowhere to move to.</summary>
    private static void MoveBuildings(RawNode source, string oldId, RawNode target, string newId, string tag)
    {
        if (!target.TryGetPath("builder", "buildings").ContainsKey("items"))
            return;

        var from = Locations.Buildings(source);
        var to = Locations.Buildings(target);
        // The keys are copied first because the loop removes entries from the same collection.
        foreach (string key in from.Keys.ToList())
        {
            var entry = from.TryGetNode(key);
            if (entry.GetString("description_id") != oldId)
                continue;

            entry["description_id"] = newId;
            entry.TryGetNode("item")["gen_reference_tag"] = tag;
            // The entry keeps its key and the rest of its contents; just the description id and
            // the tag are new.
            to.Add(key, entry);
            from.Remove(key);
        }
    }

    private static void ClearHome(RawNode home)
    {
        var buildings = Locations.Buildings(home);
        foreach (string key in buildings.Keys.ToList())
        {
            // A part of the id is compared, so constructions and finished buildings of the lake
            // boat both go.
            if (buildings.TryGetNode(key).GetString("description_id").Contains("lake_boat", StringComparison.Ordinal))
                buildings.Remove(key);
        }

        var resourceObjects = home.TryGetPath("location_generated_data", "resource_objects", "items");
        // No copy of the keys is needed here: entries are changed in place and the collection
        // itself stays the same.
        foreach (string key in resourceObjects.Keys)
        {
            var entry = resourceObjects.TryGetNode(key);
            if (entry.GetString("description_id") == "mur_resourse_object_tree_2_red")
                entry["description_id"] = "mur_resourse_object_tree_2_green";
        }
    }

    /// <summary>The player has never been there: the location is made anew when the way to it is opened.</summary>
    private static void CloseFoothill(RawNode data)
    {
        var player = data.TryGetNode("player");
        var map = player.TryGetNode("global_map");
        // A player who was last in the foothill would otherwise load into a location that is
        // removed below. Place, spawn point and level belong together, so all three are reset.
        if (IsFoothill(map.GetString("global_map_location_id")))
        {
            map["global_map_location_id"] = Home;
            map["spawn_point"] = "home_from_load";
            map.Remove("current_level");
        }

        // Checked on its own, since a player may be elsewhere now and still have the foothill as
        // the previous location.
        if (IsFoothill(map.GetString("last_global_map_location_id")))
            map["last_global_map_location_id"] = Home;

        var visited = player.TryGetNode("visited_locations");
        // Matches sublocations too, as long as their id contains the word foothill.
        foreach (string id in visited.Keys.Where(IsFoothill).ToList())
            visited.Remove(id);

        var navigation = player.TryGetNode("navigation_map");
        RemoveTexts(navigation, "unlocked_teleport_locations", IsFoothill);
        RemoveTexts(navigation, "unlocked_teleport_entrances", _foothillEntrances.Contains);
        navigation.TryGetNode("fog_of_war").Remove(Foothill);

        var codexRecords = player.TryGetPath("codex_book", "codex_records");
        foreach (string id in codexRecords.Keys)
            RemoveTexts(codexRecords.TryGetPath(id, "codex_pet_statistics"), "visited_locations", IsFoothill);
        // Takes away the location with its buildings, after the records that refer to it have been
        // cleared above.
        data.TryGetNode("global_map_locations").Remove(Foothill);
    }

    private static bool IsFoothill(string id) => id.Contains("foothill", StringComparison.Ordinal);

    /// <summary>
    /// Writes a new list under the key even if no text matches, keeping the order of those that
    /// remain.
    /// </summary>
    private static void RemoveTexts(RawNode node, string key, Predicate<string> isGone) =>
        node[key] = new RawList(node.GetStringList(key).Where(text => !isGone(text)));

    private static void RenameIsland(RawNode player)
    {
        // The island's id is a key in the visited locations and the fog, but a list value among
        // the unlocked teleports, hence the two ways of renaming. Migration70_FogOfWar stores its
        // map under the old id, so the fog has to follow.
        RenameKey(player.TryGetNode("visited_locations"));
        var navigation = player.TryGetNode("navigation_map");
        navigation["unlocked_teleport_locations"] = new RawList(
            navigation.GetStringList("unlocked_teleport_locations").Select(id => id == OldIsland ? Island : id));
        RenameKey(navigation.TryGetNode("fog_of_war"));

        static void RenameKey(RawNode locations)
        {
            // Players without the old key get no new one, so nobody gains an island they have not
            // visited.
            if (locations.Remove(OldIsland, out object? value))
                locations.Add(Island, value);
        }
    }
}
