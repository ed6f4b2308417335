using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>The item is one of several pieces that are put together into another.</summary>
[TypeKey<InventoryItemBehaviourDescription>("piece")]
public sealed class PieceInventoryItemBehaviourDescription : InventoryItemBehaviourDescription
{
    public PieceInventoryItemBehaviourDescription(string id, RawNode node)
        : base(id, node)
    {
        ItemId = node.GetId<InventoryStackDescription>("inventory_stack_id");
        Stat = node.GetString("stat");
        int count = node.GetInt("pieces_count", 1);
        foreach (string piece in node.GetIds<InventoryStackDescription>("pieces"))
            Pieces[piece] = count;
    }

    /// <summary>What the pieces make.</summary>
    public string ItemId { get; }

    /// <summary>If not empty, only pieces that agree in this stat fit together.</summary>
    public string Stat { get; }

    /// <summary>How many of each piece it takes, by item id.</summary>
    public OrderedDictionary<string, int> Pieces { get; } = [];
}
