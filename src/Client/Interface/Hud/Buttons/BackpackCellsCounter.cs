/*
 * Counts the occupied and available cells of the hero's inventories for a label. Inventory events
 * merely set a flag, and OnUpdate does the count once, however many events came. A backpack that
 * breaks or is mended is noticed by comparing its state on each update.
 */
using Murvel.Model.Items;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>How many of the player's cells are taken. All changes of one frame cost one count.</summary>
public sealed class BackpackCellsCounter : HudPart
{
    [Authored] private CapacityLabel _label;

    private bool _updateScheduled;
    private bool _previousBackpackBroken;

    protected override void OnInit()
    {
        var bag = Hero.Inventories;
        Listen(bag, nameof(bag.InventoryAdded), (IInventories _, IInventory _) => Schedule());
        Listen(bag, nameof(bag.InventoryRemoved), (IInventories _, IInventory _) => Schedule());
        Listen(bag, nameof(bag.InventoryStackAdded), (IInventoryStack _) => Schedule());
        Listen(bag, nameof(bag.InventoryStackRemoved), (IInventoryStack _) => Schedule());
        Refresh();
    }

    protected override void OnUpdate()
    {
        if (IsInited && (_updateScheduled || IsBackpackBroken() != _previousBackpackBroken))
            Refresh();
    }

    /// <summary>
    /// An empty cell, or a stack without durability, counts as not broken.
    /// </summary>
    private bool IsBackpackBroken() => Hero.EquipCells.BackpackCell?.Stack is DurabilityInventoryStack { IsBroken: true };

    private void Schedule() => _updateScheduled = true;

    /// <summary>
    /// Stores the broken state as well, or the next update would see the same difference and count
    /// again.
    /// </summary>
    private void Refresh()
    {
        (_updateScheduled, _previousBackpackBroken) = (false, IsBackpackBroken());
        _label.Show(Hero.Inventories.OccupiedCellsCount(), Hero.Inventories.AvailableCellsCount());
    }
}
