using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>What a box can hold. It drops one item by weight, from the first group in which the player can receive any.</summary>
public sealed class LootboxDescription : Description
{
    private readonly List<LootboxItemDescription> _lootboxItems;

    public LootboxDescription(string id, List<RawNode> nodes, References references)
        : base(id)
    {
        _lootboxItems = nodes.ConvertAll(node => new LootboxItemDescription(node, references));
        NeedPutToInventory = _lootboxItems.Exists(item => item.NeedPutToInventory);
        GroupedItems = [.. _lootboxItems.GroupBy(item => item.Group).OrderBy(group => group.Key).Select(group => group.ToList())];

        // What holds for the whole box is written in its first item.
        var first = nodes.FirstOrDefault() ?? [];
        RandomDescription = references.Randoms[first.GetString("random_id")];
        OpenPackId = first.GetString("open_pack_id");
    }

    /// <summary>The saved stream that the box draws from, so that reloading doesn't change what is in it.</summary>
    public RandomDescription RandomDescription { get; }

    public string OpenPackId { get; }

    /// <summary>Some of its items need room in the bag.</summary>
    public bool NeedPutToInventory { get; }

    /// <summary>In ascending order of the groups' numbers.</summary>
    public List<List<LootboxItemDescription>> GroupedItems { get; }

    public List<LootboxItemDescription> GetAllLootboxItems() => _lootboxItems;
}
