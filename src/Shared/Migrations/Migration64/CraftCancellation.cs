/*
 * Takes orders for two recipes out of the craft queues and hands over their items. Run first goes
 * through all furniture to gather free storage cells and workbenches with a queue, and cancels
 * only afterwards, since a workbench can come before the storage that has room. For each order,
 * TakeItem finds or makes the item and HandOver puts it into a free cell or into owed. Adding owed
 * to the save is left to the caller.
 */
using Murvel.Shared.Extensions;
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration64;

/// <summary>
/// Spears and armbands can't be crafted any more. Those that were being made or repaired are handed over finished, into the
/// storages for equipment and, where there is no room, to the shop inbox.
/// </summary>
internal sealed class CraftCancellation(RawNode furnitures, Compensation owed)
{
    /// <summary>
    /// These serve as item ids too: TakeItem searches the stash and makes new items by them.
    /// </summary>
    private static readonly HashSet<string> _cancelledRecipes = ["mur_weapon_melee_spear_1_common", "mur_armband_1_common"];

    /// <summary>
    /// Empty cells of equipment storages in the order they were found. HandOver removes each one
    /// that it fills, so none gets two stacks.
    /// </summary>
    private readonly List<RawNode> _freeCells = [];

    public void Run()
    {
        var workbenches = new List<RawNode>();
        foreach (string key in furnitures.Keys)
        {
            var entry = furnitures.TryGetNode(key);
            var building = Locations.BuildingState(entry);
            if (IsEquipmentStorage(entry.GetString("description_id")))
                _freeCells.AddRange(building.GetNodeList("inventories").SelectMany(Cells).Where(cell => cell.Count == 0));
            // The "is var" part matches anything and only names the node; the key decides whether
            // there is a queue.
            if (building.TryGetNode("workbench") is var workbench && workbench.ContainsKey("craft_queue"))
                workbenches.Add(workbench);
        }

        foreach (var workbench in workbenches)
            Cancel(workbench);
    }

    private static bool IsEquipmentStorage(string id) =>
        id.StartsWith("mur_building_storage_equipment_", StringComparison.Ordinal)
        || id.StartsWith("mur_construction_storage_equipment_", StringComparison.Ordinal);

    private static IEnumerable<RawNode> Cells(RawNode? inventory)
    {
        var cells = inventory?.TryGetNode("cells") ?? [];
        return cells.Keys.Select(key => cells.GetNode(key));
    }

    private void Cancel(RawNode workbench)
    {
        var queue = workbench.GetArray("craft_queue");
        // Backwards, because RemoveAt shifts the orders behind the removed one.
        for (int i = queue.Count - 1; i >= 0; i--)
        {
            var order = queue.GetNode(i);
            string recipe = order.GetString("recipe_id");
            if (!_cancelledRecipes.Contains(recipe))
                continue;

            HandOver(TakeItem(workbench, recipe, order.GetInt("output_cell_index").ToStringLookup()));
            queue.RemoveAt(i);
        }
    }

    /// <summary>
    /// Tries three sources in turn: the order's output cell, then, at a repair workbench, the item
    /// waiting in the stash, and last a new item with full durability.
    /// </summary>
    private static RawNode TakeItem(RawNode workbench, string id, string outputCell)
    {
        var outputCells = workbench.GetNodeList("output_inventories").FirstOrDefault()?.TryGetNode("cells");
        if (outputCells?.TryGetNode(outputCell) is { } cell && TakeStack(cell) is { } finished)
            return finished;

        if (workbench.GetString("_t") == "repair_workbench")
        {
            var inRepair = Cells(workbench.GetNodeList("stash_inventories").FirstOrDefault())
                .FirstOrDefault(stashCell => stashCell.TryGetNode("stack").GetString("id") == id);
            if (inRepair is not null && TakeStack(inRepair) is { } repaired)
            {
                // The player's own item is returned, so what else is stored in its stack is kept
                // and only the durability changes.
                repaired["durability"] = 1.0;
                return repaired;
            }
        }

        return new RawNode { ["_t"] = "durability", ["durability"] = 1, ["id"] = id };
    }

    private static RawNode? TakeStack(RawNode cell)
    {
        var stack = cell.TryGetNode("stack");
        // Emptying the cell keeps a second order for the same recipe from handing over the same
        // item again. The stack was read before and outlives this.
        cell.Clear();
        return stack.Count > 0 ? stack : null;
    }

    private void HandOver(RawNode stack)
    {
        if (_freeCells.Count == 0)
        {
            owed.SingleStacks.Add(stack);
            return;
        }

        _freeCells[0]["stack"] = stack;
        _freeCells.RemoveAt(0);
    }
}
