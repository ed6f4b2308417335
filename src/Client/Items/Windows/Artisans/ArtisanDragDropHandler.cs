/*
 * Sends both dragging and double clicking through `TryDrop`, which moves a stack only if both
 * slots are found and `CanDrop` agrees. The entry points are sealed, so a subclass sets its rules
 * in `CanDrop` and `Drop`.
 */
using Murvel.Client.Core;
using Murvel.Model.Items;

namespace Murvel.Client.Items;

/// <summary>Rules for a craftsman's cells: a double click puts a stack into the first that takes it, or back into the backpack.</summary>
public abstract class ArtisanDragDropHandler(GameManager manager, IInventories artisan)
    : InventoryDragDropHandler(manager, artisan, useDoubleClick: true)
{
    protected bool IsArtisans(Slot slot) => slot.Inventories == LootInventories;

    protected virtual void Drop(Slot from, Slot to) => DropItem(from, to, moveRemainingAmount: !IsArtisans(to));

    protected sealed override void OnDrop(IInventoryCell cellTo) => TryDrop(ViewModel.Dragged, cellTo);

    protected sealed override void OnDoubleClick(IInventoryCell cell)
    {
        if (FindSlot(cell) is not { } slot || IsArtisans(slot))
            base.OnDoubleClick(cell);
        else if (LootInventories?.Cells.Any(target => TryDrop(cell, target)) == true)
            InventorySlotsController.SelectClosestSlot(slot.View, Manager);
    }

    private bool TryDrop(IInventoryCell? source, IInventoryCell target)
    {
        // A null source finds no slot, so a drop without a dragged cell ends here.
        if (FindSlot(source) is not { } from || FindSlot(target) is not { } to || !CanDrop(from, to))
            return false;
        Drop(from, to);
        return true;
    }
}
