using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>
/// Takes items that an economy no longer has out of the whole save. A table says what one of each is worth; that is owed
/// to the player, except for items that the shop offers, which are replaced where they are.
/// </summary>
internal class StackDismantler(
    IReadOnlyDictionary<string, (string Id, int Count)[]> dismantleTable, (string Old, string New)? renamed = null)
{
    public void DismantleStacks(RawNode data, Compensation owed)
    {
        var removals = new List<(RawList List, int Index)>();
        ForEachListedItem(data, (list, index, item) => DismantleListed(list, index, item, owed, removals));
        ItemWalker.ForEachItemInListInvasion(data, (list, index, item) =>
        {
            if (IsGone(item.GetString("stack_id")))
                removals.Add((list, index));
        });
        for (int i = removals.Count - 1; i >= 0; i--)
            removals[i].List.RemoveAt(removals[i].Index);

        ItemWalker.ForEachNode(data, node => DismantleRecords(node, owed));
        ItemWalker.ForEachStackCell(data, cell => DismantleCell(cell, owed));
        ItemWalker.ForEachShopList(data, ReplaceShopItems);
    }

    /// <summary>Visits the items that are stored in lists.</summary>
    protected virtual void ForEachListedItem(RawNode data, ItemWalker.OnItemInList onItemInList) =>
        ItemWalker.ForEachItemInInbox(data, onItemInList);

    /// <summary>Clears what an object remembers of the items; answers whether it held any such record.</summary>
    protected virtual bool DismantleRecords(RawNode node, Compensation owed) =>
        ForgetCraftedRecipes(node) || node.Remove("stack_items");

    protected bool ForgetCraftedRecipes(RawNode node)
    {
        if (!node.ContainsKey("crafted_recipes"))
            return false;

        RawNode recipes = node.GetNode("crafted_recipes");
        foreach (string id in recipes.Keys.Where(IsGone).ToList())
            recipes.Remove(id);
        return true;
    }

    protected bool TryDismantle(string id, int amount, Compensation owed)
    {
        if (!dismantleTable.TryGetValue(id, out (string Id, int Count)[]? parts))
            return false;
        foreach ((string part, int count) in parts)
            owed.Add(part, amount * count);
        return true;
    }

    private bool IsGone(string id) => dismantleTable.ContainsKey(id) || id == renamed?.Old;

    private void DismantleListed(
        RawList list, int index, RawNode item, Compensation owed, List<(RawList List, int Index)> removals)
    {
        int amount = item.GetInt(item.ContainsKey("amount") ? "amount" : "count");
        if (TryDismantle(item.GetString("id"), amount, owed))
            removals.Add((list, index));
        else
            Rename(item, "id");
    }

    private void DismantleCell(RawNode cell, Compensation owed)
    {
        if (cell.GetNode("stack") is not { } stack)
            return;
        if (TryDismantle(stack.GetString("id"), stack.GetInt("amount"), owed))
            cell.Clear();
        else
            Rename(stack, "id");
    }

    private void ReplaceShopItems(RawList items)
    {
        for (int i = items.Count - 1; i >= 0; i--)
        {
            RawNode item = items.GetNode(i);
            if (dismantleTable.TryGetValue(item.GetString("stack_id"), out (string Id, int Count)[]? parts))
            {
                items.RemoveAt(i);
                items.InsertRange(i, parts.Reverse().Select(part => ShopItem(item, part.Id, part.Count)));
                continue;
            }

            Rename(item, "stack_id");
            if (item.ContainsKey("item_stack"))
                Rename(item.GetNode("item_stack"), "id");
        }
    }

    private static RawNode ShopItem(RawNode replaced, string id, int count)
    {
        var item = new RawNode
        {
            ["_t"] = "stack",
            ["stack_id"] = id,
            ["stack_amount"] = replaced.GetInt("stack_amount") * count,
        };
        if (replaced.TryGetValue("appearance_type", out object? appearance) && appearance is not null)
            item["appearance_type"] = appearance;
        return item;
    }

    private void Rename(RawNode node, string key)
    {
        if (renamed is var (old, current) && node.GetString(key) == old)
            node[key] = current;
    }
}
