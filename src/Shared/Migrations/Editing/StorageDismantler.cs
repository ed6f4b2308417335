/*
 * Adds to StackDismantler the records of storages: which keys to look for and how to empty what
 * lies under them. DismantleRecords picks the record by its key, and Dismantle hands each retired
 * id with its amount to TryDismantle before dropping it.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>Also takes retired items out of what was collected for buildings, out of warehouses and out of stored stacks.</summary>
internal sealed class StorageDismantler(IReadOnlyDictionary<string, (string Id, int Count)[]> dismantleTable)
    : StackDismantler(dismantleTable, new Dictionary<string, string>())
{
    protected override Visitor ForEachListedItem(ItemWalker.OnItemInList onItemInList) =>
        ItemWalker.ForEachItemInList(onItemInList);

    protected override string[] RecordKeys => ["collections", "cells", "crafted_recipes"];

    protected override bool DismantleRecords(RawNode node, Compensation owed)
    {
        if (node.ContainsKey("collections"))
        {
            Dismantle(node.GetNode("collections"), owed, (collections, id) => collections.GetInt(id));
            return true;
        }

        // The "_t" check matters because furniture inventories have "cells" too, with a "stack"
        // inside each instead of an amount by id.
        if (node.ContainsKey("cells") && node.GetString("_t") == "warehouse")
        {
            Dismantle(node.GetNode("cells"), owed, (cells, id) => cells.GetNode(id).GetInt("amount"));
            return true;
        }

        return ForgetRecipes(node, "crafted_recipes");
    }

    private void Dismantle(RawNode items, Compensation owed, Func<RawNode, string, int> getAmount)
    {
        // ToList copies the ids first, since the loop removes keys from the node it reads.
        foreach (string id in items.Keys.Where(IsGone).ToList())
        {
            TryDismantle(id, getAmount(items, id), owed);
            items.Remove(id);
        }
    }
}
