using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>
/// Finds the places of a save that hold items. Several visitors can share one walk, which takes most of the time of a large
/// save. A visitor may change what it is given, but nothing around it. Nulls among the items are passed over.
/// </summary>
internal static class ItemWalker
{
    /// <summary>A list, the place of an element in it and the element.</summary>
    public delegate void OnItemInList(RawList list, int index, RawNode item);

    public static void Walk(RawNode data, params Visitor[] visitors) => new SaveWalk(visitors).Show(data);

    public static Visitor ForEachCharacter(Action<RawNode> onCharacter) => new(["_t"], node =>
    {
        if (node["_t"] is not "character")
            return false;
        onCharacter(node);
        return true;
    });

    /// <summary>The cells of inventories that hold a stack.</summary>
    public static Visitor ForEachStackCell(Action<RawNode> onCell) => new(["stack"], cell =>
    {
        onCell(cell);
        return true;
    });

    /// <summary>The stacks in the cells of inventories.</summary>
    public static Visitor ForEachItemInCell(Action<RawNode> onItemInCell) => ForEachStackCell(cell =>
    {
        if (cell.GetNode("stack") is { } stack)
            onItemInCell(stack);
    });

    /// <summary>The items of the shop inbox.</summary>
    public static Visitor ForEachItemInInbox(OnItemInList onItemInList) => new(["shop_inbox"], node =>
    {
        HandOnItems(node.GetNode("shop_inbox"), "items", onItemInList);
        return true;
    });

    /// <summary>The items of the shop inbox, and the stacks that are stored elsewhere than in cells.</summary>
    public static Visitor ForEachItemInList(OnItemInList onItemInList)
    {
        var inbox = ForEachItemInInbox(onItemInList);
        return new Visitor(["shop_inbox", "stored_stacks"], node =>
            node.ContainsKey("shop_inbox") ? inbox.Visit(node) : HandOnItems(node, "stored_stacks", onItemInList));
    }

    /// <summary>The stacks that invaders carried off.</summary>
    public static Visitor ForEachItemInListInvasion(OnItemInList onItemInList) => new(
        ["additional_stolen_stacks", "stolen_stacks"],
        node => HandOnItems(node, "additional_stolen_stacks", onItemInList) || HandOnItems(node, "stolen_stacks", onItemInList));

    /// <summary>
    /// Objects whose keys are item ids. An object of the save is searched for the groups of keys in turn; the first group
    /// of which it has any key is handed on, every present key of it.
    /// </summary>
    public static Visitor ForEachItemDictionary(string[][] keys, Action<RawNode> onItemDictionary) => new(
        [.. keys.SelectMany(group => group)], node =>
    {
        foreach (string[] group in keys)
        {
            bool found = false;
            foreach (string key in group)
            {
                if (!node.ContainsKey(key))
                    continue;
                found = true;
                foreach (var items in ItemDictionaries(node, key))
                    onItemDictionary(items);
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
        var shop = data.TryGetPath("player", "shop_v2");
        var packs = shop.TryGetNode("packs");
        foreach (string id in packs.Keys)
            HandOnList(packs.GetNode(id), "items", onShopList);

        var stacks = shop.TryGetNode("intent_stacks");
        foreach (string id in stacks.Keys)
        {
            foreach (var intent in stacks.GetNode(id).GetNodeList("intents"))
                HandOnList(intent, "items", onShopList);
        }
    }

    /// <summary>A player can have several requests to the clan, each with resources of its own; a lone one may be no list.</summary>
    private static IEnumerable<RawNode> ItemDictionaries(RawNode node, string key) => key != "request_stashes"
        ? [node.TryGetNode(key)]
        : node[key] is RawList requests
            ? requests.OfType<RawNode>().Select(request => request.TryGetNode("resources"))
            : [node.TryGetPath(key, "resources")];

    private static void ForEachItem(RawList list, OnItemInList onItemInList)
    {
        for (int i = 0; i < list.Count; i++)
        {
            if (list.GetNode(i) is { } item)
                onItemInList(list, i, item);
        }
    }

    private static bool HandOnItems(RawNode node, string key, OnItemInList onItemInList)
    {
        if (!node.TryGetValue(key, out object? value))
            return false;
        if (value is not null)
            ForEachItem(node.GetArray(key), onItemInList);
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
