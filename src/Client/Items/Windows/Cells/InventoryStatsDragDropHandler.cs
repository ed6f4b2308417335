/*
 * Takes the worn equipment as the other side of the window and replaces the base's double click
 * with putting on and taking off. The last pointer event of a drag passes between three steps: the
 * OnDrag listener keeps it, OnDrop clears it, and OnDragEnd equips if one is left whose position
 * lies on the picture.
 */
using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>Puts gear on and takes it off by double click, and puts on what is dropped on the character's picture.</summary>
public sealed class InventoryStatsDragDropHandler : InventoryDragDropHandler
{
    private readonly Rect _rotator;
    private PointerEvent? _pointer;

    /// <param name="manager">The game.</param>
    /// <param name="rotator">The character's picture.</param>
    public InventoryStatsDragDropHandler(GameManager manager, Rect rotator)
        : base(manager, manager.RunningPlayer.Character.Equip, useDoubleClick: true)
    {
        _rotator = rotator;
        // Joins the base's listener for the same event, which moves the dragged picture, and
        // doesn't replace it.
        Listeners.Add(ViewModel, nameof(ViewModel.OnDrag), (PointerEvent pointer) => { _pointer = pointer; });
    }

    protected override void OnDrop(IInventoryCell cellTo)
    {
        // A cell has taken the drop. If the pointer stayed, a cell lying over the picture would
        // get the stack and OnDragEnd would then equip as well.
        _pointer = null;
        base.OnDrop(cellTo);
    }

    protected override void OnDragEnd(IInventoryCell cell)
    {
        base.OnDragEnd(cell);
        var isOverCharacter = _pointer is not null && _rotator.Contains(_pointer.Position);
        _pointer = null;
        // Only what comes from the player's own inventories, since OnDoubleClick would take a worn
        // stack off.
        if (isOverCharacter && FindSlot(cell)?.Inventories == Character.Inventories)
            OnDoubleClick(cell);
    }

    protected override void OnDoubleClick(IInventoryCell cell)
    {
        if (cell.Stack is not { } stack || FindSlot(cell) is not { } slot)
            return;

        Manager.SoundManager.PlayClickSound();
        if (slot.Inventories == Character.Inventories)
            EquipStackHelper.StackEquipBehaviour(slot.Inventories, cell);
        else if (!stack.GetDescription().IsBackpack && !cell.CheckLocked() && LootTransfer.Move(Manager.RunningWorld, cell, Character.Inventories))
            Manager.AnalyticsManager.SendEquip(stack, null);
        else
            return;
        InventorySlotsController.SelectClosestSlot(slot.View, Manager);
    }
}
