/*
 * Reads one item and its capacity from a node, using the item's id as its own, so a warehouse's
 * cells can be looked up by item. Items that are not of the limited kind are rejected on loading.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>A warehouse's place for the item with this id.</summary>
public sealed class WarehouseCellDescription : Description
{
    public WarehouseCellDescription(RawNode node, References references)
        : base(node.GetString("stack_id"))
    {
        Stack = references.InventoryStacks[Id];
        Size = node.GetInt("size");
        node.Require(Stack is LimitedInventoryStackDescription, "stack_id", "a warehouse keeps nothing but amounts, so only counted items");
    }

    public InventoryStackDescription Stack { get; }
    public int Size { get; }
}
