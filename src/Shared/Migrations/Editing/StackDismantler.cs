using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>
/// Takes items that an economy no longer has out of the whole save. A table says what one of each is worth; that is owed
/// to the player, except for items that the shop offers, which are replaced where they are. Other items only get a new id.
/// </summary>
internal class StackDismantler(
    IReadOnlyDictionary<string, (string Id, int Count)[]> dismantleTable, IReadOnlyDictionary<string, string> renameTable)
{
    /// <summary>Whether what replaces an item that the shop offers comes behind the other items instead of into its place.</summary>
    public bool AppendsShopItems { get; init; }

    protected IReadOnlyDictionary<string, (string Id, int Count)[]> DismantleTable => dismantleTable;

    protected IReadOnlyDictionary<string, string> RenameTable => renameTable;

    public void DismantleStacks(RawNode data, Compensation owed)
    {
        var removals = new List<(RawList List, int Index)>();
        var owedForRecords = new Compensation(owed.Migration);
        var owedForCells = new Compensation(owed.Migration);
        ItemWalker.Walk(
            data,
            ForEachListedItem((list, index, item) => DismantleListed(list, index, item, owed, removals)),
            ItemWalker.ForEachItemInListInvasion((list, index, item) =>
            {
                if (IsGone(item.GetString("stack_id")))
                    removals.Add((list, index));
            }),
            new Visitor(RecordKeys, record => DismantleRecords(record, owedForRecords)),
            ItemWalker.ForEachStackCell(cell => DismantleCell(cell, owedForCells)));
        for (int i = removals.Count - 1; i >= 0; i--)
            removals[i].List.RemoveAt(removals[i].Index);

        // What is owed keeps this order, wherever the save holds it.
        owed.Add(owedForRecords);
        owed.Add(owedForCells);
        ItemWalker.ForEachShopList(data, ReplaceShopItems);
    }

    /// <summary>Whether an order of a craft queue can't be carried out any more. What it was still to make is owed.</summary>
    public bool DismantleRecipe(RawNode order, Compensation owed)
    {
        string recipe = order.GetString("recipe_id");
        Rename(order, "recipe_id");
        if (!dismantleTable.ContainsKey(recipe))
            return false;

        int amount = order.GetInt("amount");
        if (amount > 0)
            TryDismantle(recipe, amount, owed);
        return true;
    }

    /// <summary>Finds the items that are stored in lists.</summary>
    protected virtual Visitor ForEachListedItem(ItemWalker.OnItemInList onItemInList) =>
        ItemWalker.ForEachItemInInbox(onItemInList);

    /// <summary>Objects with any of these keys can remember items by their ids.</summary>
    protected virtual string[] RecordKeys => ["crafted_recipes", "stack_items"];

    /// <summary>Clears what an object remembers of the items; answers whether it held any such record.</summary>
    protected virtual bool DismantleRecords(RawNode node, Compensation owed) =>
        ForgetRecipes(node, "crafted_recipes") || node.Remove("stack_items");

    protected virtual void DismantleCell(RawNode cell, Compensation owed)
    {
        if (cell.GetNode("stack") is not { } stack)
            return;
        if (TryDismantle(stack.GetString("id"), stack.GetInt("amount"), owed))
            cell.Clear();
        else
            Rename(stack, "id");
    }

    /// <summary>Answers whether the object has a record of recipes under the key.</summary>
    protected bool ForgetRecipes(RawNode node, string key)
    {
        if (!node.ContainsKey(key))
            return false;

        var recipes = node.GetNode(key);
        foreach (string id in recipes.Keys.Where(IsGone).ToList())
            recipes.Remove(id);
        return true;
    }

    protected bool TryDismantle(string id, int amount, Compensation owed)
    {
        if (!dismantleTable.TryGetValue(id, out var parts))
            return false;
        foreach ((string part, int count) in parts)
            owed.Add(part, amount * count);
        return true;
    }

    /// <summary>Whether nothing has this id any more.</summary>
    protected bool IsGone(string id) => dismantleTable.ContainsKey(id) || renameTable.ContainsKey(id);

    protected void Rename(RawNode node, string key)
    {
        if (renameTable.TryGetValue(node.GetString(key), out string? id))
            node[key] = id;
    }

    private void DismantleListed(
        RawList list, int index, RawNode item, Compensation owed, List<(RawList List, int Index)> removals)
    {
        int amount = item.GetInt(item.ContainsKey("amount") ? "amount" : "count");
        if (TryDismantle(item.GetString("id"), amount, owed))
            removals.Add((list, index));
        else
            Rename(item, "id");
    }

    private void ReplaceShopItems(RawList items)
    {
        for (int i = items.Count - 1; i >= 0; i--)
        {
            var item = items.GetNode(i);
            if (dismantleTable.TryGetValue(item.GetString("stack_id"), out var parts))
            {
                items.RemoveAt(i);
                if (AppendsShopItems)
                    items.AddRange(parts.Select(part => ShopItem(item, part.Id, part.Count)));
                else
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
}
