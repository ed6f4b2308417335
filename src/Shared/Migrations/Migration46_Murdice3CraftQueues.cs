/*
 * Ends the orders for mur_tools_murdice_3 at the benches with the one matching id and passes their
 * products to the storages whose ids begin with either of two prefixes. One StorageCells and one
 * Compensation serve all benches.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Ends the orders for a tool that the pets' equipment workbench no longer makes.</summary>
public sealed class Migration46_Murdice3CraftQueues : Migration
{
    private const string Recipe = "mur_tools_murdice_3";

    public override void Run(RawNode data)
    {
        var storage = new StorageCells(data, id =>
            id.StartsWith("mur_building_storage_murequipment_", StringComparison.Ordinal)
            || id.StartsWith("mur_construction_storage_murequipment_", StringComparison.Ordinal));
        var owed = new Compensation(46);
        foreach (var workbench in Workbenches.WithQueue(data, id => id == "mur_building_workshop_murequipworkbench_3"))
        {
            Workbenches.FinishOrders(
                workbench,
                order => order.GetString("recipe_id") == Recipe,
                Workbenches.OutputCellIndex,
                (order, products) => storage.StoreLimited(Recipe, Workbenches.Amount(order, products), owed));
        }

        // This stands after the loop so that the player gets one compensation for all benches
        // together, and none if nothing is owed.
        if (!owed.IsEmpty)
            owed.AddCompensation(data);
    }
}
