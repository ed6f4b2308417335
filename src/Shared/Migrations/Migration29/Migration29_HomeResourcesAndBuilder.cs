/*
 * Runs a chain of edits that share one Compensation: each step adds what the player loses, and the
 * last call writes the sum to the save. Ids are renamed and retired resources dismantled across
 * the save before the home itself changes. Then repairs are ended, resources are moved and added,
 * and buildings are removed, refunded, placed or renamed. The order matters, because later steps
 * remove or rename what earlier ones look for.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration29;

/// <summary>
/// Rebuilds the home for an economy with fewer kinds of resources: some are paid back in what they were made of, workshops
/// lose a level, and there is more to gather.
/// </summary>
public sealed class Migration29_HomeResourcesAndBuilder : Migration
{
    private static readonly string[][] _itemDictionaries =
    [
        ["collections"],
        ["request_stashes"],
        ["mined_recipes", "crafted_recipes"],
        ["stack_items"],
    ];

    /// <summary>
    /// Some new ids are keys as well. ChangeBuildings looks an id up once, so repair shop 4 becomes
    /// 2 and stops there, while 3 and 2 both become 1.
    /// </summary>
    private static readonly OrderedDictionary<string, string> _renameTable = new()
    {
        ["mur_building_idle_iron_3"] = "mur_building_idle_iron_1",
        ["mur_building_idle_wax_3"] = "mur_building_idle_wax_1",
        ["mur_construction_workshop_repairshop_4"] = "mur_construction_workshop_repairshop_2",
        ["mur_building_workshop_repairshop_4"] = "mur_building_workshop_repairshop_2",
        ["mur_construction_workshop_repairshop_3"] = "mur_construction_workshop_repairshop_1",
        ["mur_building_workshop_repairshop_3"] = "mur_building_workshop_repairshop_1",
        ["mur_construction_workshop_repairshop_2"] = "mur_construction_workshop_repairshop_1",
        ["mur_building_workshop_repairshop_2"] = "mur_building_workshop_repairshop_1",
        ["mur_construction_workshop_healworkbench_3"] = "mur_construction_workshop_healworkbench_2",
        ["mur_building_workshop_healworkbench_3"] = "mur_building_workshop_healworkbench_2",
        ["mur_consumable_heal_flask_3"] = "mur_consumable_heal_bandage_2",
    };

    /// <summary>
    /// The ids paid out are not keys themselves, so one round of dismantling is enough.
    /// </summary>
    private static readonly Dictionary<string, (string Id, int Count)[]> _dismantleTable = new()
    {
        ["mur_resourse_secondary_ore_2"] = [("mur_resourse_primary_ore_2", 6)],
        ["mur_resourse_secondary_wax_2"] = [("mur_resourse_primary_wax_2", 6)],
        ["mur_resourse_secondary_ore_3"] = [("mur_resourse_primary_ore_2", 24), ("mur_resourse_primary_chemical_3", 2)],
        ["mur_resourse_secondary_wax_3"] = [("mur_resourse_primary_wax_2", 24), ("mur_resourse_primary_polymer_3", 2)],
        ["mur_resourse_secondary_polymer_3"] = [("mur_resourse_primary_polymer_3", 6)],
        ["mur_resourse_secondary_chemical_3"] = [("mur_resourse_primary_chemical_3", 6)],
    };

    /// <summary>
    /// Paid for each repair shop of level 1 that is taken away, built or under construction.
    /// </summary>
    private static readonly (string Id, int Amount)[] _repairShopRefund =
    [
        ("mur_resourse_primary_wood_1", 20),
        ("mur_resourse_primary_scrap_1", 20),
        ("mur_resourse_primary_stone_1", 20),
    ];

    /// <summary>
    /// Paid for each heal workbench of level 3, which stays at home as level 2.
    /// </summary>
    private static readonly (string Id, int Amount)[] _healWorkbenchRefund =
    [
        ("mur_resourse_secondary_plank_2", 12),
        ("mur_resourse_secondary_scrap_2", 14),
        ("mur_resourse_secondary_cloth_2", 20),
        ("mur_resourse_primary_essence_physical_1", 40),
    ];

    private static readonly Dictionary<string, string> _treePositions = new()
    {
        ["-5.13,,-35.98"] = "-4.63,,-34.23",
        ["-7.79,,-39.27"] = "-15.04,,-43.52",
        ["-10.04,,-35.27"] = "-13.04,,-35.27",
    };

    /// <summary>Fruits to gather that are added.</summary>
    private static readonly (string Position, string Rotation)[] _murdices =
    [
        ("14.25,,18.5", ",98.18434,"),
        ("2.25,,-22.5", ",351.81442,"),
        ("41.5,,42", ",102.47308,"),
        ("-22,,8.5", ",242.8251,"),
        ("10.6,,-50.1", ",43.82751,"),
        ("-54.5,,20", ",163.56369,"),
        ("-34.25,,-8.5", ",167.98389,"),
        ("-40.25,,-39.25", ",15.57375,"),
        ("12.25,,-14.5", ",193.11656,"),
        ("26,,-6", ",220.38641,"),
        ("9.75,,35.25", ",72.11069,"),
        ("-22.5,,0.5", ",102.67133,"),
        (",,-38", ",26.71948,"),
        ("26.6,,-46.35", ",204.2471,"),
        ("-18.5,,38", ",160.4626,"),
        ("-1.75,,3.75", ",54.3064,"),
        ("-35.65,,-34.1", ",311.38959,"),
        ("-6.25,,-2.5", ",142.65723,"),
        ("-26.75,,20.5", ",65.06064,"),
        ("-16,,14.75", ",72.94847,"),
        ("28.75,,19.75", ",195.90567,"),
        ("-6,,1.5", ",41.15993,"),
        ("-9.25,,17", ",151.28177,"),
    ];

    public override void Run(RawNode data)
    {
        var owed = new Compensation(29);
        var renamer = new ItemRenamer(_renameTable, _itemDictionaries);
        renamer.RenameItems(data);
        renamer.RenameCraftQueues(data);

        var dismantler = new StorageDismantler(_dismantleTable) { AppendsShopItems = true };
        dismantler.DismantleStacks(data, owed);
        // The predicate does work of its own: it passes the Compensation along while deciding
        // whether the order leaves the queue. It must therefore run once per order.
        foreach (var workbench in Workbenches.WithQueue(data, _ => true))
            workbench.GetObjectList("craft_queue").RemoveAll(order => dismantler.DismantleRecipe((RawNode)order!, owed));

        // Has to come before ChangeBuildings, which deletes the repair shops of level 1 together
        // with their workbenches.
        EndRepairs(data, owed);
        ChangeResources(data);
        ChangeBuildings(data, owed);
        owed.AddCompensation(data);
    }

    private static void EndRepairs(RawNode data, Compensation owed)
    {
        // One object handles both loops, so all repair workbenches are seen before the first
        // universal one.
        var equipment = new RepairedEquipment(data, owed);
        foreach (var entry in HomeLocation.FurnitureItems(data))
        {
            var workbench = Locations.BuildingState(entry).TryGetNode("workbench");
            // Repair workbenches are known by the tag of their state, not by the building's id, so
            // the level plays no part.
            if (workbench.GetString("_t") == "repair_workbench")
                equipment.DeconstructRepairWorkbench(workbench);
        }

        // The prefixes end in an underscore and leave the level open. WithQueue also skips
        // workbenches without a craft queue.
        foreach (var workbench in Workbenches.WithQueue(data, id =>
            id.StartsWith("mur_building_workshop_universalworkbench_", StringComparison.Ordinal)
            || id.StartsWith("mur_construction_workshop_universalworkbench_", StringComparison.Ordinal)))
            equipment.ProcessRegularWorkbench(workbench);
    }

    private static void ChangeResources(RawNode data)
    {
        var home = new HomeLayout(data);
        home.MoveResources("mur_resourse_object_tree_1", _treePositions);
        // This fruit is moved first; the list added next doesn't contain either of its positions.
        home.MoveResource("mur_resourse_object_murdice_2", "43.75,,21", "0.25,,3");
        home.AddResources("mur_resourse_object_murdice_2", _murdices);
    }

    private static void ChangeBuildings(RawNode data, Compensation owed)
    {
        var entries = HomeLocation.Furnitures(data).TryGetNode("items");
        // The keys are copied because entries are removed inside the loop.
        foreach (string key in entries.Keys.ToList())
        {
            var entry = entries.TryGetNode(key);
            string id = entry.GetString("description_id");
            // The id was read before any renaming in this loop. A shop of level 2 therefore gets
            // level 1 below and stays, while one that comes in with level 1 is removed.
            if (id is "mur_building_workshop_repairshop_1" or "mur_construction_workshop_repairshop_1")
            {
                // Saves the stacks still lying in the workbench; they would vanish with the entry.
                owed.SingleStacks.AddRange(StacksIn(Locations.BuildingState(entry).TryGetNode("workbench")));
                entries.Remove(key);
                owed.Add(_repairShopRefund);
                continue;
            }

            // Tests the old id, so the refund is decided before the table turns level 3 into level
            // 2.
            if (id is "mur_building_workshop_healworkbench_3" or "mur_construction_workshop_healworkbench_3")
                owed.Add(_healWorkbenchRefund);
            else if (id.StartsWith("mur_building_idle_iron_", StringComparison.Ordinal))
                Place(entry, 8, 44);
            else if (id.StartsWith("mur_building_idle_wax_", StringComparison.Ordinal))
                Place(entry, 14, 19);

            // Also reached by the buildings just placed: "mur_building_idle_iron_3" is set to 8,
            // 44 and then becomes "mur_building_idle_iron_1". Ids without an entry stay.
            if (_renameTable.TryGetValue(id, out string? newId))
                entry["description_id"] = newId;
        }

        // Added after the loop, so the new buildings don't pass through the rules above.
        // Migration15 moves a building from 39, 41 to 36, 39.
        var home = new HomeLayout(data);
        home.AddBuilding("mur_building_idle_hardwood_0", 21, 6);
        home.AddBuilding("mur_building_idle_abrasive_0", 39, 41);
    }

    /// <summary>What a workbench works on. Its augmentations go with it.</summary>
    private static IEnumerable<RawNode> StacksIn(RawNode workbench) =>
        from inventories in (string[])["input_inventories", "output_inventories", "stash_inventories"]
        from cell in Workbenches.Cells(workbench, inventories).GetNodes()
        where cell.ContainsKey("stack")
        select cell.GetNode("stack");

    /// <summary>
    /// Coordinates belong to the nested "item" node, not to the entry; its other values are left
    /// alone.
    /// </summary>
    private static void Place(RawNode entry, int x, int y)
    {
        var building = entry.TryGetNode("item");
        building["x"] = x;
        building["y"] = y;
    }
}
