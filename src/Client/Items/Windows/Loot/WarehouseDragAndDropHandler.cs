/*
 * Links two selections and two kinds of drag: the backpack's cells in ViewModel and the
 * warehouse's counters in Counters. The constructor listens to the counters, while overrides of
 * the base handler deal with the cells. Moves into the warehouse go through
 * MoveFromInventoryCellToWarehouse; moves out go through TakeStack on a double click or OnDrop on
 * a drop. Dispose clears the counters' state.
 */
using Murvel.Client.Core;
using Murvel.Model.Items;

namespace Murvel.Client.Items;

/// <summary>Moves items between the backpack's cells and a warehouse's counters. Only one of either is selected.</summary>
public sealed class WarehouseDragAndDropHandler : InventoryDragDropHandler
{
    private readonly WarehouseInventory _warehouse;
    private readonly List<WarehouseCell> _cellsList = [];

    public WarehouseDragAndDropHandler(GameManager manager, WarehouseInventory warehouse) : base(manager, null, useDoubleClick: true)
    {
        _warehouse = warehouse;
        Listeners.Add(Counters, nameof(Counters.OnSelected), OnCounterSelected);
        Listeners.Add(Counters, nameof(Counters.OnDragBegin), (WarehouseCell counter) => DraggedPicture.Show(counter.StackDescription));
        Listeners.Add(Counters, nameof(Counters.OnDrag), DraggedPicture.Follow);
        Listeners.Add(Counters, nameof(Counters.OnDragEnd), (WarehouseCell _) => DraggedPicture.Hide());
        Listeners.Add(Counters, nameof(Counters.OnDoubleClick), TakeStack);
        Listeners.Add(Counters, nameof(Counters.OnDrop), OnDropOnCounter);
    }

    private WarehouseViewModel Counters => Manager.UiManager.WarehouseViewModel;

    public override void Dispose()
    {
        base.Dispose();
        // The view model is reached through the manager and not owned here, so a selection or drag
        // left in it would remain after this handler.
        Counters.SetSelected(null);
        Counters.SetDragged(null);
    }

    protected override void OnSelected(IInventoryCell? cell)
    {
        base.OnSelected(cell);
        // The null check matters here and in OnCounterSelected: clearing one side can report a
        // null selection, which must not clear the side just chosen.
        if (cell is not null)
            Counters.SetSelected(null);
    }

    protected override void OnDoubleClick(IInventoryCell cell)
    {
        if (FindSlot(cell) is not null)
            MoveFromInventoryCellToWarehouse(cell);
    }

    protected override void OnDrop(IInventoryCell cellTo)
    {
        // Without a dragged counter this is a move between cells, left to the base. Otherwise the
        // target must have a slot here, and it is selected if the take succeeds.
        if (Counters.Dragged is not { } counter)
            base.OnDrop(cellTo);
        else if (FindSlot(cellTo) is not null && EquipStackHelper.TakeInto(counter, cellTo))
            ViewModel.SetSelected(cellTo);
    }

    private void OnCounterSelected(WarehouseCell? counter)
    {
        if (counter is not null)
            ViewModel.SetSelected(null);
    }

    /// <summary>
    /// Asks for one full stack at most, not the whole counter.
    /// </summary>
    private void TakeStack(WarehouseCell counter) => counter.TakeAmount(counter.StackDescription.MaxAmount, Character.Inventories);

    private void OnDropOnCounter(WarehouseCell counter)
    {
        // The drop is refused for an empty cell, for another item than the counter's, or when the
        // counter has no space left.
        if (ViewModel.Dragged is not { Stack: { } stack } cell || stack.Id != counter.StackDescription.Id || counter.SpaceLeft == 0)
            return;
        MoveFromInventoryCellToWarehouse(cell);
        Counters.SetSelected(counter);
    }

    private void MoveFromInventoryCellToWarehouse(IInventoryCell cell)
    {
        if (cell.Stack is not { } stack)
            return;
        // The list is reused between calls, so matches for an earlier stack must go first.
        _cellsList.Clear();
        _warehouse.FillCellsForStack(stack.GetDescription(), _cellsList);
        if (_cellsList.Count > 1)
        {
            Manager.Stage.Log.Error(
                $"WarehouseDragAndDropHandler.MoveFromInventoryCellToWarehouse: _cellsList.Count > 0, {stack.Id}");
        }

        // Stores into the first matching counter, even when several were found and logged. Without
        // a match nothing moves.
        _cellsList.FirstOrDefault()?.StoreFrom(cell);
    }
}
