/*
 * Holds the tables that drive the conversion in the other half of the class: new ids, parts of
 * dismantled items, recipes that can no longer be crafted, and the cost of upgrades that are taken
 * back. The rename and dismantle tables are passed to the base class, while the other tables are
 * read directly by ExchangeBuilding and ExchangeCraftQueue. Costs are written in old ids and
 * converted when they are owed, so a cost entry depends on the first two tables. Keys of the
 * upgrade table must end in the level digit 4, because ExchangeBuilding replaces the last
 * character with 3.
 */
namespace Murvel.Shared.Migrations.Migration74;

internal sealed partial class RetiredItems
{
    /// <summary>
    /// One table serves items, buildings, constructions and resource objects. An id must be looked
    /// up just once, because some new ids are also old ones: mur_resourse_object_abrasive_2 becomes
    /// mur_resourse_object_stone_2, which as an old id becomes mur_resourse_object_stone_1. A
    /// second pass would take it a step too far. Several old ids may share a new one, as
    /// mur_resourse_secondary_block_4 and mur_resourse_unique_blade_1 do, so code that stores
    /// amounts by id has to add them up.
    /// </summary>
    private static readonly Dictionary<string, string> _renameTable = new()
    {
        ["mur_tools_axe_4"] = "mur_tools_drill_4",
        ["mur_tools_pickaxe_4"] = "mur_tools_pump_4",
        ["mur_resourse_unique_bridge_2"] = "mur_resourse_unique_geoblocker_2",
        ["mur_resourse_primary_wood_4"] = "mur_resourse_primary_silicon_4",
        ["mur_resourse_primary_stone_4"] = "mur_resourse_primary_carbide_4",
        ["mur_resourse_primary_fiber_4"] = "mur_resourse_primary_reagent_4",
        ["mur_resourse_secondary_plank_4"] = "mur_resourse_secondary_silicon_4",
        ["mur_resourse_secondary_block_4"] = "mur_resourse_secondary_carbide_4",
        ["mur_resourse_secondary_cloth_4"] = "mur_resourse_secondary_reagent_4",
        ["mur_resourse_unique_blade_1"] = "mur_resourse_secondary_carbide_4",
        ["mur_resourse_unique_fastener_1"] = "mur_resourse_secondary_chemical_4",
        ["mur_resourse_unique_matrix_1"] = "mur_resourse_secondary_silicon_4",
        ["mur_construction_production_stoneworkbench_4"] = "mur_construction_production_carbide_4",
        ["mur_building_production_stoneworkbench_4"] = "mur_building_production_carbide_4",
        ["mur_construction_production_woodworkbench_4"] = "mur_construction_production_silicon_4",
        ["mur_building_production_woodworkbench_4"] = "mur_building_production_silicon_4",
        ["mur_construction_production_clothworkbench_4"] = "mur_construction_production_reagent_4",
        ["mur_building_production_clothworkbench_4"] = "mur_building_production_reagent_4",
        ["mur_construction_production_furnace_4"] = "mur_construction_production_chemical_4",
        ["mur_building_production_furnace_4"] = "mur_building_production_chemical_4",
        ["mur_resourse_primary_wax_2"] = "mur_resourse_primary_fiber_2",
        ["mur_resourse_primary_polymer_3"] = "mur_resourse_primary_wood_3",
        ["mur_resourse_primary_chemical_3"] = "mur_resourse_primary_fiber_3",
        ["mur_resourse_object_stone_2"] = "mur_resourse_object_stone_1",
        ["mur_resourse_object_ore_3"] = "mur_resourse_object_ore_2",
        ["mur_resourse_object_abrasive_2"] = "mur_resourse_object_stone_2",
        ["mur_resourse_object_chromite_3"] = "mur_resourse_object_ore_3",
        ["mur_resourse_object_polymer_4"] = "mur_resourse_object_tree_3",
        ["mur_resourse_object_cactus_4"] = "mur_resourse_object_fiber_3",
        ["mur_resourse_object_hive_3"] = "mur_resourse_object_fiber_2",
        ["mur_backpack_1_uncommon"] = "mur_backpack_3_premium_teleport",
        ["mur_backpack_2_common"] = "mur_backpack_3_common",
        ["mur_backpack_2_premium_hp"] = "mur_backpack_3_premium_hp",
        ["mur_backpack_2_premium_harvest"] = "mur_backpack_3_premium_harvest",
        ["mur_backpack_2_premium_exp"] = "mur_backpack_3_premium_exp",
        ["mur_backpack_4_common"] = "mur_backpack_5_uncommon",
        ["mur_resourse_primary_iron_3_idle"] = "mur_resourse_primary_ore_2_idle",
        ["mur_resourse_primary_abrasive_2_idle"] = "mur_resourse_primary_stone_2_idle",
        ["mur_resourse_primary_hardwood_2_idle"] = "mur_resourse_primary_wood_2_idle",
        ["mur_resourse_primary_stone_2_idle"] = "mur_resourse_primary_stone_1_idle",
    };

    /// <summary>
    /// Queued orders for these recipes are taken out of the workbench and the player is owed the
    /// item instead. The ids are the old ones and also stand in the rename table, so the check must
    /// come before an order is given a new id. mur_backpack_2_common is renamed too but is not
    /// listed, so this set does not end its orders.
    /// </summary>
    private static readonly HashSet<string> _outOfCraftItemsTable =
    [
        "mur_backpack_1_uncommon",
        "mur_backpack_2_premium_hp",
        "mur_backpack_2_premium_harvest",
        "mur_backpack_2_premium_exp",
        "mur_backpack_4_common",
    ];

    /// <summary>
    /// Counts are per unit of the old item, and an empty list means that it disappears without
    /// payment. In a warehouse, 7 of mur_resourse_primary_ore_4 become 7 of each part. In a cell
    /// the first part takes over the stack with its amount unchanged, so its count has to be 1 for
    /// the two to agree; further parts are multiplied by their count.
    /// </summary>
    private static readonly Dictionary<string, (string Id, int Count)[]> _dismantleTable = new()
    {
        ["mur_consumable_secondary_meat_2"] = [],
        ["mur_consumable_secondary_meat_3"] = [],
        ["mur_consumable_secondary_cold_tea_3"] = [],
        ["mur_consumable_secondary_compote_2"] = [],
        ["mur_resourse_primary_ore_4"] = [("mur_resourse_primary_chemical_4", 1), ("mur_resourse_primary_rod_4", 1)],
        ["mur_resourse_secondary_scrap_4"] = [("mur_resourse_secondary_chemical_4", 1), ("mur_resourse_secondary_rod_4", 1)],
        ["mur_resourse_unique_battery_1"] = [("mur_resourse_secondary_reagent_4", 1), ("mur_resourse_secondary_rod_4", 1)],
    };

    /// <summary>
    /// This array and the two after it must stand above the upgrade table, since static fields are
    /// initialized in the order of their text and the table would otherwise take in null. The level
    /// 3 materials here have no new id and are owed as they are, while 10 planks of level 4 are
    /// owed as 10 of mur_resourse_secondary_silicon_4.
    /// </summary>
    private static readonly (string Id, int Count)[] _softWorkbenchUpgrade =
    [
        ("mur_resourse_secondary_block_3", 10), ("mur_resourse_secondary_scrap_3", 10),
        ("mur_resourse_secondary_plank_4", 10), ("mur_resourse_secondary_cloth_4", 10),
    ];

    /// <summary>
    /// Differs from the soft cost in that all four materials are of level 4. Planks, cloth and
    /// blocks are owed under their new ids, but scrap of level 4 has no rename and goes by way of
    /// the dismantle table.
    /// </summary>
    private static readonly (string Id, int Count)[] _hardWorkbenchUpgrade =
    [
        ("mur_resourse_secondary_plank_4", 10), ("mur_resourse_secondary_cloth_4", 10),
        ("mur_resourse_secondary_block_4", 10), ("mur_resourse_secondary_scrap_4", 10),
    ];

    /// <summary>
    /// The same amounts apply to all four kinds of storage, whether under construction or finished.
    /// After renaming, the 30 blocks are owed as 30 of mur_resourse_secondary_carbide_4.
    /// </summary>
    private static readonly (string Id, int Count)[] _storageUpgrade =
    [
        ("mur_resourse_secondary_plank_4", 20), ("mur_resourse_secondary_cloth_4", 20),
        ("mur_resourse_secondary_block_4", 30), ("mur_resourse_secondary_scrap_4", 20),
    ];

    /// <summary>What the upgrade to level 4 took, for buildings that go back to level 3.</summary>
    private static readonly Dictionary<string, (string Id, int Count)[]> _exchangeTable = new()
    {
        ["mur_construction_production_woodworkbench_1_4"] = _softWorkbenchUpgrade,
        ["mur_building_production_woodworkbench_1_4"] = _softWorkbenchUpgrade,
        ["mur_construction_production_clothworkbench_1_4"] = _softWorkbenchUpgrade,
        ["mur_building_production_clothworkbench_1_4"] = _softWorkbenchUpgrade,
        ["mur_construction_production_stoneworkbench_1_4"] = _hardWorkbenchUpgrade,
        ["mur_building_production_stoneworkbench_1_4"] = _hardWorkbenchUpgrade,
        ["mur_construction_production_furnace_1_4"] = _hardWorkbenchUpgrade,
        ["mur_building_production_furnace_1_4"] = _hardWorkbenchUpgrade,
        ["mur_construction_storage_wood_4"] = _storageUpgrade,
        ["mur_building_storage_wood_4"] = _storageUpgrade,
        ["mur_construction_storage_scrap_4"] = _storageUpgrade,
        ["mur_building_storage_scrap_4"] = _storageUpgrade,
        ["mur_construction_storage_cloth_4"] = _storageUpgrade,
        ["mur_building_storage_cloth_4"] = _storageUpgrade,
        ["mur_construction_storage_stone_4"] = _storageUpgrade,
        ["mur_building_storage_stone_4"] = _storageUpgrade,
        ["mur_building_idle_wood_4"] =
        [
            ("mur_resourse_secondary_cloth_4", 45), ("mur_resourse_secondary_block_4", 40),
            ("mur_resourse_secondary_scrap_4", 40), ("mur_resourse_unique_wood_1", 100),
        ],
        ["mur_building_idle_scrap_4"] =
        [
            ("mur_resourse_secondary_plank_4", 40), ("mur_resourse_secondary_cloth_4", 40),
            ("mur_resourse_secondary_block_4", 45), ("mur_resourse_unique_metal_1", 100),
        ],
        ["mur_building_idle_fiber_4"] =
        [
            ("mur_resourse_secondary_plank_4", 45), ("mur_resourse_secondary_block_4", 40),
            ("mur_resourse_secondary_scrap_4", 40), ("mur_resourse_unique_fiber_1", 100),
        ],
        ["mur_building_idle_stone_4"] =
        [
            ("mur_resourse_secondary_plank_4", 40), ("mur_resourse_secondary_cloth_4", 40),
            ("mur_resourse_secondary_scrap_4", 45), ("mur_resourse_unique_stone_1", 100),
        ],
        ["mur_building_idle_berry_4"] =
        [
            ("mur_resourse_secondary_plank_4", 40), ("mur_resourse_secondary_cloth_4", 40),
            ("mur_resourse_secondary_block_4", 50), ("mur_resourse_unique_berry_1", 100),
        ],
    };
}
