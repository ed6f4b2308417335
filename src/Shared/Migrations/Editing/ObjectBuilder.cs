using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>
/// New objects for the locations of a save. Positions, rotations (degrees) and scales are packed vectors: "x,y,z" with
/// nothing for 0, or "1," for three equal parts.
/// </summary>
internal static class ObjectBuilder
{
    /// <summary>How a generated object is set on the ground: not at all.</summary>
    private const int NotSnap = 2;

    public static RawNode Entry(string id, RawNode item) => new() { ["description_id"] = id, ["item"] = item };

    /// <summary>Something to gather from, such as a tree.</summary>
    /// <param name="prefabIndex">Which of the design's looks it has.</param>
    public static RawNode BuildResourceObject(string id, string position, string? rotation, string scale = "1,", int prefabIndex = 0)
    {
        var item = new RawNode { ["_t"] = "resource" };
        if (prefabIndex > 0)
            item["prefab_index"] = prefabIndex;
        item["p"] = position;
        if (rotation is not null)
            item["r"] = rotation;
        item["s"] = scale;
        return Entry(id, item);
    }

    /// <summary>A chest with things to take out, which stays where it is put instead of being set on the ground.</summary>
    public static RawNode BuildChest(string id, string position, string? rotation, params ReadOnlySpan<RawNode> cells)
    {
        var item = new RawNode
        {
            ["_t"] = "loot",
            ["inventories"] = new RawList { BuildInventory("mur_inventory_loot_5", cells) },
            ["snap_mode"] = NotSnap,
            ["p"] = position,
        };
        if (rotation is not null)
            item["r"] = rotation;
        return Entry(id, item);
    }

    /// <summary>An inventory whose first cells hold loot.</summary>
    public static RawNode BuildInventory(string id, int cellCount, params ReadOnlySpan<(string Id, int Amount)> content)
    {
        var cells = new RawNode[cellCount];
        for (int i = 0; i < cellCount; i++)
            cells[i] = i < content.Length ? BuildCellLimitedStackLoot(content[i].Id, content[i].Amount) : [];
        return BuildInventory(id, cells);
    }

    public static RawNode BuildInventory(string id, params ReadOnlySpan<RawNode> cells)
    {
        var numbered = new RawNode(cells.Length);
        for (int i = 0; i < cells.Length; i++)
            numbered.Add(i.ToStringLookup(), cells[i]);
        return new RawNode { ["id"] = id, ["cells"] = numbered };
    }

    public static RawNode BuildCellLimitedStackLoot(string id, int amount) => new()
    {
        ["stack"] = new RawNode { ["_t"] = "limited", ["amount"] = amount, ["id"] = id, ["is_loot"] = true },
    };
}
