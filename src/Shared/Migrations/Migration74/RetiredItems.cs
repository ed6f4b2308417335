/*
 * Applies the tables of the other half of the class to a save, on top of the walk that
 * StackDismantler provides. The overrides tell that base class which records to look at and how to
 * treat a cell, while ExchangeObjects handles what stands in a location: resource objects,
 * buildings and their craft queues. Where an item can be replaced on the spot, the amount stays
 * there; the rest is added to the Compensation that the caller passes through all calls.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration74;

/// <summary>
/// Settles what the economy no longer has: items, resource objects, buildings and recipes get new ids, are taken apart, or go
/// back a level. Amounts stay where they are if they can.
/// </summary>
internal sealed partial class RetiredItems() : StackDismantler(_dismantleTable, _renameTable)
{
    public void ExchangeObjects(RawNode location, Compensation owed)
    {
        var resourceObjects = location.TryGetPath("location_generated_data", "resource_objects", "items");
        foreach (string key in resourceObjects.Keys)
            Rename(resourceObjects.TryGetNode(key), "description_id");

        var buildings = Locations.Buildings(location);
        foreach (string key in buildings.Keys)
        {
            var entry = buildings.TryGetNode(key);
            ExchangeBuilding(entry, owed);
            ExchangeCraftQueue(Locations.BuildingState(entry).TryGetNode("workbench"), owed);
        }
    }

    protected override Visitor ForEachListedItem(ItemWalker.OnItemInList onItemInList) =>
        ItemWalker.ForEachItemInList(onItemInList);

    protected override string[] RecordKeys => ["collections", "cells", "mined_recipes", "crafted_recipes"];

    protected override bool DismantleRecords(RawNode node, Compensation owed)
    {
        if (node.ContainsKey("collections"))
        {
            var collections = node.GetNode("collections");
            // The ids are copied before the loop, which removes them from the same node. The whole
            // amount is owed, not put back under the new id.
            foreach (string id in collections.Keys.Where(IsGone).ToList())
            {
                Owe(id, collections.GetInt(id), owed);
                collections.Remove(id);
            }

            return true;
        }

        if (node.ContainsKey("cells") && node.GetString("_t") == "warehouse")
        {
            ExchangeWarehouseCells(node.GetNode("cells"));
            // Inside is also what was brought for the next level.
            return false;
        }

        // The single bar is needed: with a double one, a node that had forgotten mined recipes
        // would keep its crafted ones.
        return ForgetRecipes(node, "mined_recipes") | ForgetRecipes(node, "crafted_recipes");
    }

    /// <summary>The first part takes the place of the item. Loot that nobody has taken yet is not paid for.</summary>
    protected override void DismantleCell(RawNode cell, Compensation owed)
    {
        if (cell.GetNode("stack") is not { } stack)
            return;

        if (!DismantleTable.TryGetValue(stack.GetString("id"), out var parts))
        {
            Rename(stack, "id");
            return;
        }

        // Both cases end in an empty cell with nothing owed: items without parts, and dismantled
        // items that are still loot.
        if (parts.Length == 0 || stack.GetBool("is_loot"))
        {
            cell.Clear();
            return;
        }

        // A stack of 7 mur_resourse_primary_ore_4 turns into 7 mur_resourse_primary_chemical_4,
        // and 7 mur_resourse_primary_rod_4 are owed.
        stack["id"] = parts[0].Id;
        foreach ((string id, int count) in parts.AsSpan(1))
            owed.Add(id, stack.GetInt("amount") * count);
    }

    /// <summary>Owes an item as what it is now.</summary>
    private void Owe(string id, int amount, Compensation owed)
    {
        // A new id comes first, then the parts, and an item found in neither table is owed as it
        // is.
        if (RenameTable.TryGetValue(id, out string? newId))
            owed.Add(newId, amount);
        else if (!TryDismantle(id, amount, owed))
            owed.Add(id, amount);
    }

    private void ExchangeWarehouseCells(RawNode cells)
    {
        // The copy also keeps ids that Store adds during the loop from being visited and converted
        // again.
        foreach (string id in cells.Keys.Where(IsGone).ToList())
        {
            int amount = cells.GetNode(id).GetInt("amount");
            cells.Remove(id);
            // An id without a new name is expected to be in the dismantle table, so IsGone must
            // not accept others.
            if (RenameTable.TryGetValue(id, out string? newId))
                Store(newId, amount);
            else
                Array.ForEach(DismantleTable[id], part => Store(part.Id, amount * part.Count));
        }

        void Store(string id, int amount)
        {
            // Adds up, because the new id may already have a cell: 5 mur_resourse_unique_blade_1
            // and 3 mur_resourse_secondary_block_4 end as 8 mur_resourse_secondary_carbide_4.
            var cell = cells.GetOrCreateNode(id);
            cell["amount"] = cell.GetInt("amount") + amount;
        }
    }

    private void ExchangeBuilding(RawNode entry, Compensation owed)
    {
        // The old id is kept because the upgrade table is keyed by it, and Rename may change the
        // entry.
        string id = entry.GetString("description_id");
        Rename(entry, "description_id");
        if (!_exchangeTable.TryGetValue(id, out var costs))
            return;

        // A storage such as mur_building_storage_wood_4 becomes mur_building_storage_wood_3, and
        // its upgrade cost is owed.
        entry["description_id"] = id[..^1] + "3";
        foreach ((string resource, int count) in costs)
            Owe(resource, count, owed);
    }

    private void ExchangeCraftQueue(RawNode workbench, Compensation owed)
    {
        if (!workbench.ContainsKey("craft_queue"))
            return;

        var queue = workbench.GetArray("craft_queue");
        // Runs backwards so that removing an order does not shift those still to be checked.
        for (int i = queue.Count - 1; i >= 0; i--)
        {
            var order = queue.GetNode(i);
            // Read before DismantleRecipe, which works on the same order; the id for the owed item
            // is read after it.
            bool isOutOfCraft = _outOfCraftItemsTable.Contains(order.GetString("recipe_id"));
            bool isDismantled = DismantleRecipe(order, owed);
            if (isOutOfCraft)
                owed.SingleStacks.Add(new RawNode { ["_t"] = "durability", ["durability"] = 1, ["id"] = order["recipe_id"] });
            if (isOutOfCraft || isDismantled)
                queue.RemoveAt(i);
        }
    }
}
