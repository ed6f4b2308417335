using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>Gives items new ids wherever a save holds or remembers them. An id is looked up once: renames do not chain.</summary>
/// <param name="renameTable">New ids by old id. The keys of item dictionaries are renamed row by row, in this order.</param>
/// <param name="dictionaryKeys">Where dictionaries by item id are found, as <see cref="ItemWalker.ForEachItemDictionary"/> takes them.</param>
internal sealed class ItemRenamer(OrderedDictionary<string, string> renameTable, string[][] dictionaryKeys)
{
    /// <summary>Whether the backpacks that the shop offers are renamed too.</summary>
    public bool RenamesShopBackpacks { get; init; }

    public void RenameItems(RawNode data)
    {
        ItemWalker.Walk(
            data,
            ItemWalker.ForEachItemInList((_, _, stack) => ProcessStack(stack)),
            ItemWalker.ForEachItemDictionary(dictionaryKeys, ProcessItemInDictionary),
            ItemWalker.ForEachItemInCell(ProcessStack));
        ItemWalker.ForEachShopItem(data, ProcessShopItem);
    }

    /// <summary>Renames the recipes that wait in the craft queues at home.</summary>
    public void RenameCraftQueues(RawNode data)
    {
        foreach (var building in HomeLocation.FurnitureItems(data))
        {
            foreach (var order in HomeLocation.Workbench(building).GetNodeList("craft_queue"))
                Rename(order, "recipe_id");
        }
    }

    private void ProcessStack(RawNode? stack)
    {
        if (stack is not null)
            Rename(stack, "id");
    }

    private void ProcessShopItem(RawNode shopItem)
    {
        Rename(shopItem, "stack_id");
        if (RenamesShopBackpacks)
            ProcessStack(shopItem.TryGetNode("backpack_stack"));
        ProcessStack(shopItem.TryGetNode("item_stack"));
    }

    private void ProcessItemInDictionary(RawNode items)
    {
        foreach ((string old, string current) in renameTable)
        {
            if (items.Remove(old, out object? value))
                items[current] = value;
        }
    }

    private void Rename(RawNode node, string key)
    {
        if (node.TryGetValue(key, out object? id) && id is string text && renameTable.TryGetValue(text, out string? current))
            node[key] = current;
    }
}
