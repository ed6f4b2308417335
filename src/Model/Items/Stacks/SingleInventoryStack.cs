/*
 * Refuses to merge, and clones by copying stats, spreads and augmentations into a stack with a new
 * record; the amount needs no copying, as the base answers 1.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Items;

/// <summary>One item that doesn't wear down.</summary>
public sealed class SingleInventoryStack(InventoryStackDescription description, InventoryStackData? data, World world)
    : InventoryStack<InventoryStackDescription>(description, data, world)
{
    public override void Merge(IInventoryStack stack) => throw new NotSupportedException("Not supported");

    public override IInventoryStack Clone()
    {
        var clone = new SingleInventoryStack(Description, null, World);
        clone.CopyData(this);
        return clone;
    }
}
