/*
 * Clears equipment repairs out of workbenches and keeps the craft queues in step with what was
 * taken. DeconstructRepairWorkbench works from the cells of a repair workbench, while
 * ProcessRegularWorkbench works from the queue and looks for the product of each order. Both rely
 * on TryTake, which moves a listed item out of its cell and into the home equipment storages. What
 * is owed gathers in the Compensation that the caller passes in; nothing here pays it out.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration29;

/// <summary>
/// Ends the repairs at the workbenches. What is repaired goes to the equipment storages at home or, without room there, is
/// owed to the player.
/// </summary>
internal sealed class RepairedEquipment(RawNode data, Compensation owed)
{
    private const string RepairSuffix = "_repair";

    /// <summary>This one is also made, not only repaired, by an order that ends here.</summary>
    private const string Rifle = "mur_weapon_range_rifle_1_common";

    private static readonly HashSet<string> _equipmentStorages =
    [
        "mur_building_storage_equipment_1",
        "mur_construction_storage_equipment_2",
        "mur_building_storage_equipment_2",
        "mur_construction_storage_equipment_3",
        "mur_building_storage_equipment_3",
    ];

    /// <summary>
    /// Both TryTake and FindProduct check this set: an item that isn't listed stays in its cell,
    /// and its repair order stays in the queue. Rifle has to be listed too, or a finished rifle
    /// would be left in its output cell and a new one owed.
    /// </summary>
    private static readonly HashSet<string> _repairedItems =
    [
        "mur_armband_1_common",
        "mur_armband_2_common",
        "mur_armor_murvel_satellite_2_common",
        "mur_armor_murvel_satellite_3_common",
        "mur_armor_body_1_common",
        "mur_armor_body_2_common",
        "mur_armor_body_3_common",
        "mur_armor_boots_1_common",
        "mur_armor_boots_2_common",
        "mur_armor_boots_3_common",
        "mur_armor_hat_2_common",
        "mur_armor_hat_3_common",
        "mur_backpack_1_common",
        "mur_backpack_2_common",
        "mur_backpack_3_common",
        "mur_tools_axe_1",
        "mur_tools_axe_2",
        "mur_tools_axe_3",
        "mur_tools_pickaxe_1",
        "mur_tools_pickaxe_2",
        "mur_tools_pickaxe_3",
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

    private readonly StorageCells _storage = new(data, _equipmentStorages.Contains);

    /// <summary>Takes equipment out of a repair workbench, and drops the orders that it was brought for.</summary>
    public void DeconstructRepairWorkbench(RawNode workbench)
    {
        var queue = workbench.GetObjectList("craft_queue");
        // Input items move on as they are and leave the queue alone; only the output and stash
        // loops below remove orders.
        foreach (var cell in Workbenches.Cells(workbench, "input_inventories").GetNodes())
            TryTake(cell, out _);

        foreach (var cell in Workbenches.Cells(workbench, "output_inventories").GetNodes())
        {
            if (TryTake(cell, out var stack))
                RemoveOrder(queue, stack);
        }

        foreach (var cell in Workbenches.Cells(workbench, "stash_inventories").GetNodes())
        {
            if (!TryTake(cell, out var stack))
                continue;
            // This writes to the same node that TryTake has just passed to the storage. Only items
            // from the stash get their durability set; those from the output keep theirs.
            stack["durability"] = 1;
            RemoveOrder(queue, stack);
        }
    }

    /// <summary>Ends the repairs that were ordered at a workbench for other things; what isn't ready is replaced by a new item.</summary>
    public void ProcessRegularWorkbench(RawNode workbench)
    {
        var outputCells = Workbenches.Cells(workbench, "output_inventories");
        var queue = workbench.GetObjectList("craft_queue");
        // Running backwards keeps RemoveAt from shifting orders that are still to be visited.
        for (int i = queue.Count - 1; i >= 0; i--)
        {
            if (FindProduct(queue.GetNode(i).GetString("recipe_id")) is not { } product)
                continue;

            RawNode? cell = outputCells.GetNodes().FirstOrDefault(cell => cell.TryGetNode("stack").GetString("id") == product);
            // Taking an item empties its cell, so it can't serve two orders. With two repair
            // orders for mur_tools_axe_1 and one finished axe, the later order takes that axe and
            // the earlier one adds a new axe to what is owed.
            if (cell is null || !TryTake(cell, out _))
                owed.SingleStacks.Add(Stacks.Durable(product));
            queue.RemoveAt(i);
        }
    }

    /// <summary>
    /// Returns the item that an order yields, or null if the order should stay in the queue. For
    /// example, mur_tools_axe_2_repair is cut to mur_tools_axe_2, which is listed. The rifle's own
    /// id is accepted without the suffix.
    /// </summary>
    private static string? FindProduct(string recipe)
    {
        if (recipe == Rifle)
            return Rifle;
        if (!recipe.EndsWith(RepairSuffix, StringComparison.Ordinal))
            return null;
        string id = recipe[..^RepairSuffix.Length];
        return _repairedItems.Contains(id) ? id : null;
    }

    /// <summary>
    /// Removes only the first matching order, so each stack taken cancels at most one. Without a
    /// match the queue stays as it is.
    /// </summary>
    private static void RemoveOrder(RawList queue, RawNode stack)
    {
        string recipe = stack.GetString("id") + RepairSuffix;
        int place = queue.FindIndex(order => order is RawNode node && node.GetString("recipe_id") == recipe);
        if (place >= 0)
            queue.RemoveAt(place);
    }

    /// <summary>
    /// Returns false and leaves the cell untouched if the item isn't listed. Otherwise the cell
    /// stays in place without its stack.
    /// </summary>
    private bool TryTake(RawNode cell, out RawNode stack)
    {
        stack = cell.TryGetNode("stack");
        if (!_repairedItems.Contains(stack.GetString("id")))
            return false;

        cell.Remove("stack");
        _storage.StoreSingle(stack, owed);
        return true;
    }
}
