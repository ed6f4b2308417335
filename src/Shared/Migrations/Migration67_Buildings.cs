/*
 * Takes the cells x and y from buildings and gives those at home another way to be placed. Outside
 * the home, Run only removes the cell and the rotation. At home, PlaceAtHome looks the description
 * id up in two tables built once from the name lists: idle buildings get a gen_reference_tag,
 * others are aligned to the grid and get a position p if their size is known. Set and Remove
 * change a building and its preserved record together.
 */
using System.Numerics;
using Murvel.Shared.Extensions;
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>
/// Buildings have positions instead of cells. Those that belong to a location, not to the player, take their place from its
/// design.
/// </summary>
public sealed class Migration67_Buildings : Migration
{
    /// <summary>Metres from the grid's corner to the middle of the home.</summary>
    private const int GridOrigin = 68;

    /// <summary>
    /// One step of x or y moves a building by this many metres.
    /// </summary>
    private const int CellSize = 2;

    /// <summary>Resources that buildings at home yield, and the highest level of these.</summary>
    private static readonly (string Resource, int Levels)[] _idleBuildings =
    [
        ("chrome", 2),
        ("basaltite", 2),
        ("acid", 2),
        ("polymer", 2),
        ("iron", 3),
        ("abrasive", 3),
        ("wax", 3),
        ("hardwood", 3),
        ("berry", 4),
        ("scrap", 4),
        ("stone", 4),
        ("fiber", 4),
        ("wood", 4),
    ];

    // The names of constructions and of finished buildings are the same but for what they begin with.
    private static readonly string[] _smallBuildings =
    [
        "functional_merger_1", "workshop_feeder_1", "workshop_feeder_2", "workshop_feeder_3", "workshop_feeder_4",
        "storage_chest_1", "storage_chest_2", "storage_chest_3", "storage_chest_4", "chest_special_1",
    ];

    /// <summary>
    /// These stand without their beginning; WithPrefixes makes two ids of each, so bed_1 gives
    /// mur_construction_bed_1 and mur_building_bed_1.
    /// </summary>
    private static readonly string[] _buildings =
    [
        "workshop_universalworkbench_1", "workshop_universalworkbench_2", "workshop_universalworkbench_3",
        "workshop_universalworkbench_4", "workshop_equipworkbench_1", "workshop_equipworkbench_2",
        "workshop_equipworkbench_3", "workshop_equipworkbench_4", "production_woodworkbench_1",
        "production_woodworkbench_1_2", "production_woodworkbench_1_3", "production_woodworkbench_1_4",
        "production_woodworkbench_2", "production_woodworkbench_2_2", "production_woodworkbench_2_3",
        "production_woodworkbench_3", "production_woodworkbench_3_2", "production_woodworkbench_4",
        "production_clothworkbench_1", "production_clothworkbench_1_2", "production_clothworkbench_1_3",
        "production_clothworkbench_1_4", "production_clothworkbench_2", "production_clothworkbench_2_2",
        "production_clothworkbench_2_3", "production_clothworkbench_3", "production_clothworkbench_3_2",
        "production_clothworkbench_4", "production_stoneworkbench_1", "production_stoneworkbench_1_2",
        "production_stoneworkbench_1_3", "production_stoneworkbench_1_4", "production_stoneworkbench_2",
        "production_stoneworkbench_2_2", "production_stoneworkbench_2_3", "production_stoneworkbench_3",
        "production_stoneworkbench_3_2", "production_stoneworkbench_4", "production_furnace_1",
        "production_furnace_1_2", "production_furnace_1_3", "production_furnace_1_4", "production_furnace_2",
        "production_furnace_2_2", "production_furnace_2_3", "production_furnace_3", "production_furnace_3_2",
        "production_furnace_4", "bed_1", "bed_special_1", "production_fireplace_1", "production_fireplace_2",
        "production_fireplace_3", "functional_incubator_1", "functional_incubator_2", "functional_incubator_3",
        "workshop_healworkbench_1", "workshop_healworkbench_2", "workshop_healworkbench_3",
        "workshop_healworkbench_4", "workshop_repairshop_1", "workshop_repairshop_2", "workshop_repairshop_3",
        "workshop_repairshop_4", "storage_wood_1", "storage_wood_2", "storage_wood_3", "storage_wood_4",
        "storage_murequipment_1", "storage_murequipment_2", "storage_murequipment_3", "storage_murequipment_4",
        "storage_equipment_1", "storage_equipment_2", "storage_equipment_3", "storage_equipment_4", "storage_scrap_1",
        "storage_scrap_2", "storage_scrap_3", "storage_scrap_4", "storage_food_1", "storage_food_2", "storage_food_3",
        "storage_food_4", "storage_cloth_1", "storage_cloth_2", "storage_cloth_3", "storage_cloth_4",
        "storage_stone_1", "storage_stone_2", "storage_stone_3", "storage_stone_4", "storage_resourse_unique_1",
        "storage_resourse_unique_2", "storage_resourse_unique_3",
    ];

    /// <summary>
    /// Whole ids, because the two names of a console differ in more than their beginning:
    /// mur_construction_functional_console_1 goes with mur_building_console.
    /// </summary>
    private static readonly string[] _consoles =
    [
        "mur_construction_functional_console_1", "mur_building_console", "mur_construction_functional_console_2",
        "mur_building_console_2", "mur_construction_functional_console_3", "mur_building_console_3",
    ];

    /// <summary>
    /// Whole ids again: here even the constructions begin with mur_building, so the prefixes would
    /// give wrong names.
    /// </summary>
    private static readonly string[] _otherBuildings =
    [
        "mur_building_construction_murequipworkbench_1", "mur_building_workshop_murequipworkbench_1",
        "mur_building_construction_murequipworkbench_2", "mur_building_workshop_murequipworkbench_2",
        "mur_collection_functional_incubator_0",
    ];

    /// <summary>
    /// Static fields are set in the order in which they are written, so this table and the next
    /// must stay below the name lists. Above them, their builders would find null.
    /// </summary>
    private static readonly Dictionary<string, string> _genReferenceTagTable = GetGenReferenceTagTable();

    /// <summary>Half of the side of each building that players place, in metres.</summary>
    private static readonly Dictionary<string, int> _userBuildingSizes = GetUserBuildingSizes();

    public override void Run(RawNode data)
    {
        foreach (string group in data.TryGetNode("global_map_locations").Keys.Where(group => group != "home"))
        {
            // Nothing replaces the cell here. The buildings listed in LocationRenumbering already
            // have a gen_reference_tag from there.
            foreach ((_, var location) in Locations.InGroup(data, group))
                ForEachBuilding(location, (_, item) => Remove(item, "x", "y", "rotation"));
        }

        ForEachBuilding(HomeLocation.Of(data), PlaceAtHome);
    }

    private static void ForEachBuilding(RawNode location, Action<string, RawNode> onBuilding)
    {
        var buildings = Locations.Buildings(location);
        foreach (string key in buildings.Keys)
        {
            var entry = buildings.TryGetNode(key);
            onBuilding(entry.GetString("description_id"), entry.TryGetNode("item"));
        }
    }

    private static void PlaceAtHome(string id, RawNode item)
    {
        if (_genReferenceTagTable.TryGetValue(id, out string? tag))
        {
            // A tagged building loses its rotation along with its cell, while one without a tag
            // keeps it.
            Set(item, "gen_reference_tag", tag);
            Remove(item, "rotation");
        }
        else
        {
            Set(item, "align_to_grid", true);
            // An id without a known size gets no p, since the middle of a building can't be
            // calculated from its cell alone.
            if (_userBuildingSizes.TryGetValue(id, out int size))
                Set(item, "p", ConvertGridPositionToWorldPosition(item.GetInt("x"), item.GetInt("y"), size));
        }

        // Must come last, because p is calculated from x and y.
        Remove(item, "x", "y");
    }

    /// <summary>
    /// The cell gives the corner of a building with the lowest coordinates, and adding half its
    /// side leads to the middle. Cell 22, 46 with size 2 gives 2 - 68 + 44 = -22 and 2 - 68 + 92 =
    /// 26. The cell's y becomes the third coordinate, as the second is height and stays 0.
    /// </summary>
    private static string ConvertGridPositionToWorldPosition(int x, int y, int size) =>
        new Vector3(size - GridOrigin + CellSize * x, 0, size - GridOrigin + CellSize * y).ToStringCompact();

    // A building that is being rebuilt has a second record, for the time after.

    private static void Set(RawNode item, string key, object value)
    {
        // The preserved record gets the same value, so p there comes from the building's present
        // cell. If only one record changed, the building would have old fields again once the
        // other came into use.
        item[key] = value;
        item.TryGetNode("preserved_building_data")[key] = value;
    }

    private static void Remove(RawNode item, params ReadOnlySpan<string> keys)
    {
        // Both records lose the keys, for the same reason that Set writes to both.
        var preserved = item.TryGetNode("preserved_building_data");
        foreach (string key in keys)
        {
            item.Remove(key);
            preserved.Remove(key);
        }
    }

    private static Dictionary<string, string> GetGenReferenceTagTable()
    {
        var tags = new Dictionary<string, string>();
        foreach ((string resource, int levels) in _idleBuildings)
        {
            // Each resource has one construction and its finished levels from 0 up. Chrome with 2
            // levels gives mur_construction_idle_chrome_1 and mur_building_idle_chrome_0 to 2,
            // four ids that share the tag home_idle_chrome.
            tags.Add($"mur_construction_idle_{resource}_1", $"home_idle_{resource}");
            for (int level = 0; level <= levels; level++)
                tags.Add($"mur_building_idle_{resource}_{level}", $"home_idle_{resource}");
        }

        return tags;
    }

    private static Dictionary<string, int> GetUserBuildingSizes()
    {
        var sizes = new Dictionary<string, int>();
        // The numbers are half sides in metres, so 1, 2 and 3 stand for buildings one, two and
        // three cells wide. An id may be in only one list and only once: Add throws on a second,
        // and as this fills a static field, the class could then not be used at all.
        Add(1, [.. _consoles, .. WithPrefixes(_smallBuildings)]);
        Add(2, [.. _otherBuildings, .. WithPrefixes(_buildings)]);
        Add(3, [.. WithPrefixes(["personal_tent_1"])]);
        return sizes;

        void Add(int size, string[] ids) => Array.ForEach(ids, id => sizes.Add(id, size));

        static IEnumerable<string> WithPrefixes(string[] names) =>
            names.SelectMany(name => new[] { "mur_construction_" + name, "mur_building_" + name });
    }
}
