/*
 * Ends the orders for mur_backpack_2_common at the equipment workbenches and hands each backpack
 * to the equipment storages, with one Compensation collecting for all benches. It is added to the
 * save once the loop is done, if it holds anything.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Ends the orders for a backpack that the equipment workbenches no longer make.</summary>
public sealed class Migration52_Backpack2InCraftQueue : Migration
{
    private const string Recipe = "mur_backpack_2_common";

    public override void Run(RawNode data)
    {
        var storage = new StorageCells(data, id =>
            id.StartsWith("mur_building_storage_equipment_", StringComparison.Ordinal)
            || id.StartsWith("mur_construction_storage_equipment_", StringComparison.Ordinal));
        var owed = new Compensation(52);
        foreach (var workbench in Workbenches.WithQueue(data, id =>
            id.StartsWith("mur_building_workshop_equipworkbench_", StringComparison.Ordinal)
            || id.StartsWith("mur_construction_workshop_equipworkbench_", StringComparison.Ordinal)))
        {
            // An order that already has a product passes on that very node, with whatever state it
            // carries; an empty node means there is none, and NewBackpack builds one in its place.
            Workbenches.FinishOrders(
                workbench,
                order => order.GetString("recipe_id") == Recipe,
                Workbenches.OutputCellIndex,
                (_, product) => storage.StoreSingle(product.Count > 0 ? product : NewBackpack(), owed));
        }

        if (!owed.IsEmpty)
            owed.AddCompensation(data);
    }

    private static RawNode NewBackpack()
    {
        var backpack = Stacks.Durable(Recipe);
        backpack["flucts"] = new RawNode { ["max_durability"] = -1.0 };
        return backpack;
    }
}
