/*
 * Walks once over the furniture at home, rewriting each entry and striking its row from the set of
 * fixed places still missing; rows left in the set are added afterwards as collections. The order
 * of steps within an entry matters: it is shifted, finished if it is a listed construction site,
 * renamed, and only then looked up among the fixed places. The id is carried through these steps,
 * so each sees the result of the one before.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration57;

/// <summary>
/// Moves the buildings at home to the larger grid. Buildings that yield resources, and the nexus, get fixed places; those
/// that the player has not built yet are laid out as collections to bring resources to.
/// </summary>
internal sealed class HomeFurniture(StackDismantler dismantler, Compensation owed)
{
    /// <summary>Cells that the grid has gained on each side.</summary>
    private const int Shift = 8;

    /// <summary>
    /// Looked up once for each entry, so its chains do not run on:
    /// mur_building_workshop_healworkbench_1 becomes level 2 and stays there, though level 2 is a
    /// key too.
    /// </summary>
    private static readonly Dictionary<string, string> _renameTable = new()
    {
        ["mur_construction_functional_console_4"] = "mur_construction_functional_console_3",
        ["mur_building_console_4"] = "mur_building_console_3",
        ["mur_building_construction_murequipworkbench_3"] = "mur_building_construction_murequipworkbench_2",
        ["mur_building_workshop_murequipworkbench_3"] = "mur_building_workshop_murequipworkbench_2",
        ["mur_construction_workshop_healworkbench_3"] = "mur_construction_workshop_healworkbench_4",
        ["mur_building_workshop_healworkbench_3"] = "mur_building_workshop_healworkbench_4",
        ["mur_construction_workshop_healworkbench_2"] = "mur_construction_workshop_healworkbench_3",
        ["mur_building_workshop_healworkbench_2"] = "mur_building_workshop_healworkbench_3",
        ["mur_construction_workshop_healworkbench_1"] = "mur_construction_workshop_healworkbench_2",
        ["mur_building_workshop_healworkbench_1"] = "mur_building_workshop_healworkbench_2",
    };

    /// <summary>
    /// Each result is also a building with a fixed place, so a site finished here ends up in its
    /// fixed cell and gets no collection.
    /// </summary>
    private static readonly Dictionary<string, string> _completeConstructionTable = new()
    {
        ["mur_construction_idle_acid_1"] = "mur_building_idle_acid_1",
        ["mur_construction_idle_berry_1"] = "mur_building_idle_berry_1",
        ["mur_construction_idle_berry_2"] = "mur_building_idle_berry_2",
        ["mur_construction_idle_berry_3"] = "mur_building_idle_berry_3",
        ["mur_construction_idle_fiber_1"] = "mur_building_idle_fiber_1",
        ["mur_construction_idle_fiber_2"] = "mur_building_idle_fiber_2",
        ["mur_construction_idle_fiber_3"] = "mur_building_idle_fiber_3",
    };

    /// <summary>Buildings with a fixed place: the name without its level, the levels, the cell and the quarter turns.</summary>
    private static readonly (string Name, int FirstLevel, int LastLevel, int X, int Y, int Rotation)[] _designBasedBuildingsTable =
    [
        ("mur_building_idle_chrome_", 0, 2, 19, 57, 0),
        ("mur_building_idle_basaltite_", 0, 2, 64, 47, 0),
        ("mur_building_idle_acid_", 0, 2, 19, 8, 0),
        ("mur_building_idle_polymer_", 0, 2, 48, 12, 0),
        ("mur_building_idle_iron_", 0, 3, 16, 55, 0),
        ("mur_building_idle_abrasive_", 0, 3, 56, 53, 0),
        ("mur_building_idle_wax_", 0, 3, 18, 15, 0),
        ("mur_building_idle_hardwood_", 0, 3, 50, 18, 0),
        ("mur_building_idle_berry_", 0, 4, 18, 19, 0),
        ("mur_building_idle_scrap_", 0, 4, 21, 46, 2),
        ("mur_building_idle_stone_", 0, 4, 50, 52, 0),
        ("mur_building_idle_fiber_", 0, 4, 26, 19, 0),
        ("mur_building_idle_wood_", 0, 4, 48, 26, 0),
        ("mur_building_funcitonal_nexus_", 1, 17, 32, 32, 0),
    ];

    /// <summary>
    /// Static fields are initialised in the order of the text, so this one has to stay below
    /// _designBasedBuildingsTable, which DesignBasedBuildingRows reads.
    /// </summary>
    private static readonly Dictionary<string, int> _buildingToDesignBasedBuildingInfoTable = DesignBasedBuildingRows();

    public void Rewrite(RawNode furnitures)
    {
        // Starts with all rows, 0 to 13. Being sorted, it gives back what is left in table order.
        var missing = new SortedSet<int>(Enumerable.Range(0, _designBasedBuildingsTable.Length));
        var entries = furnitures.TryGetNode("items");
        foreach (string key in entries.Keys)
        {
            var entry = entries.TryGetNode(key);
            Move(entry.TryGetNode("item"));
            string id = entry.GetString("description_id");
            if (_completeConstructionTable.TryGetValue(id, out string? building))
            {
                CompleteConstruction(entry);
                entry["description_id"] = id = building;
            }

            if (_renameTable.TryGetValue(id, out string? renamed))
                entry["description_id"] = id = renamed;

            // Any level of a building leads to its row: mur_building_idle_iron_0 and
            // mur_building_idle_iron_3 both give row 4.
            if (_buildingToDesignBasedBuildingInfoTable.TryGetValue(id, out int row))
            {
                missing.Remove(row);
                // The item is fetched again because CompleteConstruction may have exchanged the
                // node that Move changed. The fixed cell overwrites the shifted one.
                PutInPlace(entry.TryGetNode("item"), row);
            }

            RewriteCraftQueue(Locations.BuildingState(entry).TryGetNode("workbench"));
        }

        // Has to wait for the end of the loop, as any entry may still strike a row. The collection
        // is for the first level: a missing iron building gives mur_building_idle_iron_0 at 16,
        // 55, a missing nexus level 1.
        ObjectCollection.Add(furnitures, [.. missing.Select(row =>
        {
            var (name, firstLevel, _, x, y, rotation) = _designBasedBuildingsTable[row];
            return ObjectCollection.BuildBuildingCollection(name + firstLevel, x, y, rotation);
        })]);
    }

    private static void Move(RawNode item)
    {
        item["x"] = item.GetInt("x") + Shift;
        item["y"] = item.GetInt("y") + Shift;
    }

    private static void CompleteConstruction(RawNode entry)
    {
        var construction = entry.TryGetNode("item");
        // Without preserved data the item itself turns into the finished building, by a new type
        // tag and the loss of its flag.
        if (!construction.ContainsKey("preserved_building_data"))
        {
            construction["_t"] = "workbench";
            construction.Remove("is_under_construction");
            return;
        }

        // The preserved node replaces the whole item, so only the cell and the rotation of the
        // construction survive.
        var building = construction.GetNode("preserved_building_data");
        building["collection"] = new RawNode();
        foreach (string key in (ReadOnlySpan<string>)["x", "y", "rotation"])
        {
            // A key that the construction lacks leaves the preserved value as it is.
            if (construction.TryGetValue(key, out object? value))
                building[key] = value;
        }

        entry["item"] = building;
    }

    private static void PutInPlace(RawNode item, int row)
    {
        var (_, _, _, x, y, rotation) = _designBasedBuildingsTable[row];
        item["x"] = x;
        item["y"] = y;
        item["rotation"] = rotation;
    }

    private void RewriteCraftQueue(RawNode workbench)
    {
        if (!workbench.ContainsKey("craft_queue"))
            return;

        var queue = workbench.GetArray("craft_queue");
        // Runs backwards so that RemoveAt does not move orders that are still to be checked.
        for (int i = queue.Count - 1; i >= 0; i--)
        {
            if (dismantler.DismantleRecipe(queue.GetNode(i), owed))
                queue.RemoveAt(i);
        }
    }

    private static Dictionary<string, int> DesignBasedBuildingRows()
    {
        var rows = new Dictionary<string, int>();
        for (int row = 0; row < _designBasedBuildingsTable.Length; row++)
        {
            var (name, firstLevel, lastLevel, _, _, _) = _designBasedBuildingsTable[row];
            // Both ends count, so levels 0 to 3 give four keys. Add throws on a name that is
            // already there, so two rows cannot claim the same building.
            for (int level = firstLevel; level <= lastLevel; level++)
                rows.Add(name + level, row);
        }

        return rows;
    }
}
