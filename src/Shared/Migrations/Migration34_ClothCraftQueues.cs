/*
 * Finishes the cloth orders in the queues of equipment workbenches and sends the resulting amounts
 * to the cloth storages at home. One Compensation is shared by all the workbenches and is added to
 * the save once, after the last of them.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Ends the orders for cloth at the equipment workbenches, which no longer make it.</summary>
public sealed class Migration34_ClothCraftQueues : Migration
{
    public override void Run(RawNode data)
    {
        var storage = new StorageCells(data, id =>
            id.StartsWith("mur_building_storage_cloth", StringComparison.Ordinal)
            || id.StartsWith("mur_construction_storage_cloth", StringComparison.Ordinal));
        var owed = new Compensation(34);
        foreach (var workbench in Workbenches.WithQueue(data, id =>
            id.StartsWith("mur_building_workshop_equipworkbench", StringComparison.Ordinal)
            || id.StartsWith("mur_construction_workshop_equipworkbench", StringComparison.Ordinal)))
        {
            // The recipe id of a cloth order also serves as the item id to store. Orders for other
            // recipes don't match the filter.
            Workbenches.FinishOrders(
                workbench,
                order => order.GetString("recipe_id").StartsWith("mur_resourse_secondary_cloth_", StringComparison.Ordinal),
                (_, place) => place,
                (order, products) => storage.StoreLimited(order.GetString("recipe_id"), Workbenches.Amount(order, products), owed));
        }

        owed.AddCompensation(data);
    }
}
