using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>
/// Finds the places of a save that hold items. What matches is handed on and not searched further. A callback may change
/// what it is given, but nothing around it. Nulls among the items are passed over.
/// </summary>
internal static class ItemWalker
{
    /// <summary>A list, the place of an element in it and the element.</summary>
    public delegate void OnItemInList(RawList list, int index, RawNode item);

    /// <summary>The cells of inventories that hold a stack.</summary>
    public static void ForEachStackCell(RawNode data, Action<RawNode> onCell) => ForEachNode(data, node =>
    {
        if (!node.ContainsKey("stack"))
            return false;
        onCell(node);
        return true;
    });

    /// <summary>The stacks in the cells of inventories.</summary>
    public static void ForEachItemInCell(RawNode data, Action<RawNode> onItemInCell) => ForEachStackCell(data, cell =>
    {
        if (cell.GetNode("stack") is { } stack)
            onItemInCell(stack);
    });

    /// <summary>The items of the shop inbox, and the stacks that are stored elsewhere than in cells.</summary>
    public static void ForEachItemList(RawNode data, Action<RawList> onItemList) => ForEachNode(data, node =>
        HandOnInbox(node, onItemList) || HandOnList(node, "stored_stacks", onItemList));

    public static void ForEachItemInList(RawNode data, OnItemInList onItemInList) =>
        ForEachItemList(data, list => ForEachItem(list, onItemInList));

    /// <summary>Only the items of the shop inbox.</summary>
    public static void ForEachInboxItemList(RawNode data, Action<RawList> onItemList) =>
        ForEachNode(data, node => HandOnInbox(node, onItemList));

    public static void ForEachItemInInbox(RawNode data, OnItemInList onItemInList) =>
        ForEachInboxItemList(data, list => ForEachItem(list, onItemInList));

    /// <summary>The stacks that invaders carried off.</summary>
    public static void ForEachItemListInvasion(RawNode data, Action<RawList> onItemList) => ForEachNode(data, node =>
        HandOnList(node, "additional_stolen_stacks", onItemList) || HandOnList(node, "stolen_stacks", onItemList));

    public static void ForEachItemInListInvasion(RawNode data, OnItemInList onItemInList) =>
        ForEachItemListInvasion(data, list => ForEachItem(list, onItemInList));

    /// <summary>
    /// Objects whose keys are item ids. An object of the save is searched for the groups of keys in turn; the first group
    /// of which it has any key is handed on, every present key of it.
    /// </summary>
    public static void ForEachItemDictionary(RawNode data, string[][] keys, Action<RawNode> onItemDictionary) => ForEachNode(data, node =>
    {
        foreach (string[] group in keys)
        {
            bool found = false;
            foreach (string key in group)
            {
                if (!node.ContainsKey(key))
                    continue;
                found = true;
                onItemDictionary(key == "request_stashes" ? node.TryGetPath(key, "resources") : node.TryGetNode(key));
            }

            if (found)
                return true;
        }

        return false;
    });

    /// <summary>What the shop's packs and then its intents sell.</summary>
    public static void ForEachShopItem(RawNode data, Action<RawNode> onShopItem) =>
        ForEachShopList(data, list => ForEachItem(list, (_, _, item) => onShopItem(item)));

    /// <summary>The lists of what the shop's packs and then its intents sell.</summary>
    public static void ForEachShopList(RawNode data, Action<RawList> onShopList)
    {
        RawNode shop = data.TryGetPath("player", "shop_v2");
        RawNode packs = shop.TryGetNode("packs");
        foreach (string id in packs.Keys)
            HandOnList(packs.GetNode(id), "items", onShopList);

        RawNode stacks = shop.TryGetNode("intent_stacks");
        foreach (string id in stacks.Keys)
        {
            foreach (RawNode intent in stacks.GetNode(id).GetNodeList("intents"))
                HandOnList(intent, "items", onShopList);
        }
    }

    /// <summary>Visits every object of the save, outermost first; one for which the callback answers true is not entered.</summary>
    public static void ForEachNode(RawNode data, Func<RawNode, bool> onNode) =>
        RawNodeExtension.ForEachJsonConditional(data, null, (_, node) => onNode(node));

    private static void ForEachItem(RawList list, OnItemInList onItemInList)
    {
        for (int i = 0; i < list.Count; i++)
        {
            if (list.GetNode(i) is { } item)
                onItemInList(list, i, item);
        }
    }

    private static bool HandOnInbox(RawNode node, Action<RawList> onList)
    {
        if (!node.ContainsKey("shop_inbox"))
            return false;
        HandOnList(node.TryGetNode("shop_inbox"), "items", onList);
        return true;
    }

    private static bool HandOnList(RawNode node, string key, Action<RawList> onList)
    {
        if (!node.TryGetValue(key, out object? value))
            return false;
        if (value is not null)
            onList(node.GetArray(key));
        return true;
    }
}
