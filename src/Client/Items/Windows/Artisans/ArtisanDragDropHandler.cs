using Murvel.Client.Core;
using Murvel.Model.Items;

namespace Murvel.Client.Items;

/// <summary>Rules for a craftsman's cells: a click puts a stack into the first that takes it, or back into the backpack.</summary>
public abstract class ArtisanDragDropHandler : InventoryDragDropHandler
{
    protected ArtisanDragDropHandler(GameManager manager, IInventories artisan) : base(manager, artisan, useDoubleClick: true) =>
        ViewModel.TakesSingleClicks = true;

    public override void Dispose()
    {
        base.Dispose();
        ViewModel.TakesSingleClicks = false;
    }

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
        if (FindSlot(source) is not { } from || FindSlot(target) is not { } to || !CanDrop(from, to))
            return false;
        Drop(from, to);
        return true;
    }
}
