/*
 * Finishes the orders with an output_cell_index other than 0 in the queues of workbenches flagged
 * auto_repeat, and pays out their products. Run first indexes the cells of the warehouses by
 * product id. Deliver then raises the matching cell for each ended order, or books the amount in
 * one Compensation shared by all workbenches. That is written to the save after the loop, and only
 * if something was booked.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>
/// Workbenches that repeat their work keep one order. The others end at once: their products go to the warehouse that
/// keeps them, or are owed to the player.
/// </summary>
public sealed class Migration42_AutoRepeatableCraftQueues : Migration
{
    public override void Run(RawNode data)
    {
        var warehouseCells = new Dictionary<string, RawNode>();
        foreach (var entry in HomeLocation.FurnitureItems(data))
        {
            var building = Locations.BuildingState(entry);
            if (building.GetString("_t") != "warehouse")
                continue;
            var cells = building.TryGetNode("cells");
            // TryAdd keeps the first cell found for an id, so if two warehouses have a cell for
            // the same product, the earlier one receives everything.
            foreach (string id in cells.Keys)
                warehouseCells.TryAdd(id, cells.GetNode(id));
        }

        var owed = new Compensation(42);
        foreach (var workbench in Workbenches.WithQueue(data, _ => true).Where(bench => bench.GetBool("auto_repeat")))
        {
            Workbenches.FinishOrders(
                workbench,
                order => order.GetInt("output_cell_index") != 0,
                Workbenches.OutputCellIndex,
                (order, products) => Deliver(order.GetString("recipe_id"), Workbenches.Amount(order, products), warehouseCells, owed));
        }

        if (!owed.IsEmpty)
            owed.AddCompensation(data);
    }

    private static void Deliver(string id, int amount, Dictionary<string, RawNode> warehouseCells, Compensation owed)
    {
        if (amount < 1)
            return;
        if (warehouseCells.TryGetValue(id, out var cell))
            cell["amount"] = cell.GetInt("amount") + amount;
        else
            owed.Add(id, amount);
    }
}
