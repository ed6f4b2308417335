/*
 * Collects the free cells of two groups of storages, then goes through the craft queue of each
 * workbench at home and ends the orders for cloth and equipment. Each ended order is turned into a
 * stack that takes a free cell or, when none is left, goes into one Compensation. That is written
 * to the save at the end, once all the queues have been handled.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>
/// Ends the orders that workbenches no longer take. The products go to the storages at home; what finds no room there is
/// owed to the player.
/// </summary>
public sealed class Migration25_NewEconomyWorkbenches : Migration
{
    private static readonly HashSet<string> _equipmentStorages =
    [
        "mur_building_storage_equipment_1",
        "mur_construction_storage_equipment_2",
        "mur_building_storage_equipment_2",
        "mur_construction_storage_equipment_3",
        "mur_building_storage_equipment_3",
    ];

    private static readonly HashSet<string> _leatherStorages =
    [
        "mur_building_storage_cloth_1",
        "mur_construction_storage_cloth_2",
        "mur_building_storage_cloth_2",
        "mur_construction_storage_cloth_3",
        "mur_building_storage_cloth_3",
    ];

    private static readonly HashSet<string> _cloth =
    [
        "mur_resourse_secondary_cloth_1",
        "mur_resourse_secondary_cloth_2",
        "mur_resourse_secondary_cloth_3",
    ];

    private static readonly HashSet<string> _equipment =
    [
        "mur_armband_1_common",
        "mur_armband_2_common",
        "mur_armor_murvel_satellite_2_common",
        "mur_armor_murvel_satellite_3_common",
        "mur_weapon_murvel_face_1_common",
        "mur_weapon_murvel_face_2_common",
        "mur_weapon_murvel_face_3_common",
        "mur_weapon_melee_spear_0_common",
        "mur_weapon_melee_spear_1_common",
        "mur_weapon_melee_spear_2_common",
        "mur_weapon_melee_spear_3_common",
        "mur_weapon_melee_sword_0_common",
        "mur_weapon_melee_sword_1_common",
        "mur_weapon_melee_sword_2_common",
        "mur_weapon_melee_sword_3_common",
        "mur_weapon_range_bow_1_common",
        "mur_weapon_range_bow_2_common",
        "mur_weapon_range_bow_3_common",
        "mur_weapon_range_pistol_1_common",
        "mur_weapon_range_pistol_2_common",
        "mur_weapon_range_pistol_3_common",
        "mur_weapon_range_rifle_1_common",
        "mur_weapon_range_rifle_2_common",
        "mur_weapon_range_rifle_3_common",
    ];

    public override void Run(RawNode data)
    {
        // Both are built once and shared by all workbenches, since every stored stack uses up a
        // cell of the queue inside.
        var equipmentStorage = new StorageCells(data, _equipmentStorages.Contains);
        var leatherStorage = new StorageCells(data, _leatherStorages.Contains);
        var owed = new Compensation(25) { KeepsFlucts = false };
        foreach (var workbench in Workbenches.WithQueue(data, _ => true))
        {
            // Here the output cell has the same number as the order's place in the queue.
            // FinishOrders works from the last order to the first, so removing one doesn't shift
            // the places of those still to come.
            Workbenches.FinishOrders(workbench, IsFinished, (_, place) => place, (order, products) =>
            {
                string recipe = order.GetString("recipe_id");
                // Cloth counts what is still to be made and what lies ready: an order for 3 with 2
                // ready gives one stack of 5. Equipment gives a single item at full durability,
                // whatever the amount.
                if (_cloth.Contains(recipe))
                    leatherStorage.StoreLimited(recipe, Workbenches.Amount(order, products), owed);
                else
                    equipmentStorage.StoreSingle(Stacks.Durable(recipe), owed);
                // Runs once per ended order, so two orders for the same recipe remove two stash
                // entries.
                RemoveStash(workbench, recipe);
            });
        }

        // Must follow the loop, which is what fills the Compensation.
        owed.AddCompensation(data);
    }

    private static bool IsFinished(RawNode order) =>
        order.GetString("recipe_id") is var recipe && (_cloth.Contains(recipe) || _equipment.Contains(recipe));

    /// <summary>The stash tells what an order has used up.</summary>
    private static void RemoveStash(RawNode workbench, string recipe)
    {
        var stash = workbench.GetObjectList("stash");
        // Takes the first entry of that recipe; without one the index is -1 and the stash stays as
        // it is.
        int place = stash.FindIndex(entry => entry is RawNode node && node.GetString("recipe_id") == recipe);
        if (place >= 0)
            stash.RemoveAt(place);
    }
}
