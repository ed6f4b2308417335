using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Platform.Objects;

namespace Murvel.Client.Items;

/// <summary>The rules by which stacks move between the cells of a window. It lives while that window is shown.</summary>
public class InventoryDragDropHandler
{
    private IInventoryCell? _selectedCell;

    /// <param name="manager">The game.</param>
    /// <param name="lootInventories">The other side of the window.</param>
    /// <param name="useDoubleClick">A double click moves a stack to the other side.</param>
    public InventoryDragDropHandler(GameManager manager, IInventories? lootInventories, bool useDoubleClick)
    {
        (Manager, LootInventories, UseDoubleClick) = (manager, lootInventories, useDoubleClick);
        Character = manager.RunningPlayer.Character;
        EquipStackHelper = new EquipStackHelper(manager);
        Listeners.Add(ViewModel, nameof(ViewModel.OnSelected), OnSelected);
        Listeners.Add(ViewModel, nameof(ViewModel.OnDragBegin), OnDragBegin);
        Listeners.Add(ViewModel, nameof(ViewModel.OnDragEnd), OnDragEnd);
        Listeners.Add(ViewModel, nameof(ViewModel.OnDoubleClick), OnDoubleClick);
        Listeners.Add(ViewModel, nameof(ViewModel.OnDrag), DraggedPicture.Follow);
        Listeners.Add(ViewModel, nameof(ViewModel.OnDrop), OnDrop);
        MoveFrame(ViewModel.Selected);
    }

    protected GameManager Manager { get; }

    protected CharacterModel Character { get; }

    protected IInventories? LootInventories { get; }

    protected bool UseDoubleClick { get; }

    protected EquipStackHelper EquipStackHelper { get; }

    /// <summary>They end with the handler.</summary>
    protected Subscriptions Listeners { get; } = new();

    protected InventoryViewModel ViewModel => Manager.UiManager.InventoryViewModel;

    protected DragAndDropCellController DraggedPicture => Manager.UiManager.DragAndDropCellController;

    public virtual void Dispose()
    {
        if (Listeners.Count == 0)
            return;

        // It stops listening first, so that a drag that is cut short isn't taken for one that the player ended.
        Listeners.End();
        DraggedPicture.Hide();
        MoveFrame(null);
        ViewModel.SetSelected(null);
        ViewModel.SetDragged(null);
    }

    protected virtual void OnSelected(IInventoryCell? cell) => MoveFrame(cell);

    protected virtual bool CheckDragAllowed(IInventoryCell cell) => true;

    protected virtual void OnDragBegin(IInventoryCell cell)
    {
        if (cell.Stack is { } stack && CheckDragAllowed(cell))
            DraggedPicture.Show(stack.GetDescription());
        else
            ViewModel.SetDragged(null);
    }

    protected virtual void OnDragEnd(IInventoryCell cell) => DraggedPicture.Hide();

    protected virtual void OnDrop(IInventoryCell cellTo)
    {
        if (FindSlot(ViewModel.Dragged) is not { } from || FindSlot(cellTo) is not { } to)
            return;
        if (CanDrop(from, to))
            DropItem(from, to, moveRemainingAmount: true);
        else if (from.Inventories != to.Inventories)
            Refuse(to.View, to.Cell.IsTakeOnly ? "ui_loot_take_only" : from.Cell.IsTakeOnly ? "ui_loot_blocked_swap" : "ui_loot_blocked_put");
    }

    protected virtual bool CanDrop(Slot from, Slot to) => !from.Cell.IsEmpty() && from.Inventories.CheckDragItemTo(from.Cell, to.Cell);

    protected virtual void OnDoubleClick(IInventoryCell cell)
    {
        if (!UseDoubleClick || FindSlot(cell) is not { } slot)
            return;
        if ((slot.Inventories == Character.Inventories ? LootInventories : Character.Inventories) is not { } target)
            return;

        var amount = cell.Stack?.GetAmount();
        if (LootTransfer.Move(Manager.RunningWorld, cell, target))
            InventorySlotsController.SelectClosestSlot(slot.View, Manager);
        else if (cell.Stack is { } left && left.GetAmount() == amount)
            Refuse(slot.View, target == Character.Inventories ? "ui_notify_inventory_is_full" : "ui_loot_blocked_put");
    }

    /// <summary>Null for a cell that isn't on the screen.</summary>
    protected Slot? FindSlot(IInventoryCell? cell) =>
        cell is not null && ViewModel.Slots.GetValueOrDefault(cell) is { Inventories: { } inventories } view
            ? new Slot(view, inventories, cell)
            : null;

    /// <summary>Makes a move that has passed the checks.</summary>
    /// <param name="from">The dragged stack.</param>
    /// <param name="to">Where it was dropped.</param>
    /// <param name="moveRemainingAmount">What the target cell can't take goes to other cells of its inventories.</param>
    protected void DropItem(Slot from, Slot to, bool moveRemainingAmount)
    {
        if (from.Cell.Stack is not { } stack)
            return;

        var (isLoot, amount, displaced) = (stack.IsLoot, stack.GetAmount(), to.Cell.Stack);
        EquipStackHelper.SendEquipAnalyticsIfNeeded(from.Cell, to.Cell, from.Inventories, to.Inventories);
        from.Inventories.DragItemTo(Character, from.Cell, to.Inventories, to.Cell, moveRemainingAmount);
        if (to.View.IsSelectionAllowed())
            ViewModel.SetSelected(to.Cell);

        if (isLoot && to.Cell.Stack is { } arrived)
        {
            // What is moved within a chest stays loot, also in a pile that was none.
            arrived.IsLoot = from.Inventories == to.Inventories && to.Inventories != Character.Inventories;
            if (to.Inventories == Character.Inventories)
                LootTransfer.SendLootGained(Manager.RunningWorld, arrived, amount - (from.Cell.Stack == stack ? stack.GetAmount() : 0));
        }

        // Loot also reaches the player by being swapped for something of his.
        if (displaced is { IsLoot: true } && from.Cell.Stack == displaced && from.Inventories == Character.Inventories)
        {
            displaced.IsLoot = false;
            LootTransfer.SendLootGained(Manager.RunningWorld, displaced, displaced.GetAmount());
        }
    }

    private void Refuse(InventoryCellController view, string term) =>
        Manager.UiManager.NotifyManager.ShowBad(term.ToLocalized(), view.NoticePlace());

    private void MoveFrame(IInventoryCell? cell)
    {
        FindSlot(_selectedCell)?.View.SetSelected(false);
        _selectedCell = cell;
        FindSlot(cell)?.View.SetSelected(true);
    }

    /// <summary>A cell on the screen.</summary>
    protected readonly record struct Slot(InventoryCellController View, IInventories Inventories, IInventoryCell Cell);
}
