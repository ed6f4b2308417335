/*
 * Carries out drags between two cells, of one owner or of two, and rehouses what a replaced
 * backpack held. CheckDragItemTo answers whether a drag is allowed; DragItemTo then merges the
 * stacks or swaps them through Exchange. If either cell holds a worn backpack, the swap runs
 * through ExchangeBackpack, which passes the old backpack part to FreeUpBackpack. While stacks are
 * swapped, _isExchange silences InventoryChanged for both owners.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Data;

namespace Murvel.Model.Items;

public sealed partial class Inventories
{
    public bool CheckDragItemTo(IInventoryCell cellFrom, IInventoryCell cellTo)
    {
        if (cellFrom.Stack is not { } dragged || cellFrom.CheckLocked())
            return false;
        if (!IsOpenTo(cellTo, dragged.GetDescription()) || !cellFrom.CheckRemove(cellTo))
            return false;
        if (cellTo.Stack is not { } target || target.CheckMerge(dragged))
            return true;

        // Neither empty nor mergeable, so the two stacks must swap: the source cell has to accept
        // the displaced stack, which a broken one does not.
        return IsOpenTo(cellFrom, target.GetDescription()) && cellTo.CheckRemove(cellFrom);
    }

    public void DragItemTo(
        CharacterModel? character, IInventoryCell cellFrom, IInventories toInventories, IInventoryCell cellTo, bool moveRemainingAmount)
    {
        if (cellFrom.Stack is not { } dragged || cellTo.IsBroken)
            return;

        var target = cellTo.Stack;
        bool isOtherOwner = toInventories != this;
        if (target is not null && target.CheckMerge(dragged))
        {
            target.Merge(dragged);
            // After a merge that leaves a remainder, the source cell keeps it, unless another
            // owner is asked to take the rest and finds room for all of it.
            if (dragged.IsEmpty() || isOtherOwner && moveRemainingAmount && toInventories.Add(dragged))
                cellFrom.Remove(target);
        }
        else if (target is not null && cellFrom.IsBroken)
        {
            // A swap would put the displaced stack into a broken cell.
            return;
        }
        else if (character is not null && HoldsWornBackpack(cellFrom))
        {
            // The cells are passed in reverse, because the backpack's cell comes second. If the
            // other cell is empty, PerformExchange simply moves the backpack there.
            ExchangeBackpack(character, cellTo, cellFrom, toInventories);
        }
        else if (character is not null && HoldsWornBackpack(cellTo))
        {
            ExchangeBackpack(character, cellFrom, cellTo, toInventories);
        }
        else
        {
            Exchange(cellFrom, cellTo, toInventories);
        }

        if (target is not null)
            CallStackAdded(target);
        toInventories.CallStackAdded(dragged);
        CallInventoriesChanged();
        if (isOtherOwner)
            toInventories.CallInventoriesChanged();
    }

    /// <summary>
    /// Finds a place for everything in a backpack part that has been taken off, in steps: the same
    /// positions in the new backpack, any room, room gained by compacting, and at last the inbox.
    /// </summary>
    public void FreeUpBackpack(CharacterModel character, IInventory backpackPart)
    {
        // The part is still attached, so its cells remain in use.
        if (InventoryParts.Contains(backpackPart))
            return;

        // Matches only when there are exactly two parts, that is, when a second part has taken the
        // old one's place.
        if (InventoryParts is [_, var newPart])
            KeepPlaces(backpackPart, newPart);

        backpackPart.Cells.ForEach(TakeIn);
        if (!backpackPart.IsEmpty())
        {
            // Zero sets no limit, so every possible merge is made before the second try.
            Compact(0);
            backpackPart.Cells.ForEach(TakeIn);
        }

        // Only a locked cell can get in the way here, since the backpack's behaviour has counted the rest.
        foreach (var stack in backpackPart.Cells.Select(cell => cell.Stack).OfType<IInventoryStack>())
            _world.Player.ShopInbox.Add(stack, ShopV2InboxItemType.Default);

        if (!character.IsSecondQuickCellEnabled && character.EquipCells.SecondQuickCell is { } quickCell)
            TakeIn(quickCell);
    }

    private static bool HoldsWornBackpack(IInventoryCell cell) => cell is EquipInventoryCell { EquipBehaviour: BackpackEquipBehaviour };

    /// <summary>
    /// Pairs cells by position and stops at the shorter part; what finds no free counterpart stays
    /// in the old cell for the later steps.
    /// </summary>
    private static void KeepPlaces(IInventory oldPart, IInventory newPart)
    {
        foreach (var (oldCell, newCell) in oldPart.Cells.Zip(newPart.Cells))
        {
            if (oldCell.Stack is not { } stack || !IsFreeFor(newCell, stack.GetDescription()))
                continue;

            newCell.Add(stack);
            oldCell.Remove();
        }
    }

    private void TakeIn(IInventoryCell cell)
    {
        // If only some of it fits, Add returns false and the remainder stays in the cell.
        if (cell.Stack is { } stack && Add(stack))
            cell.Remove();
    }

    private void ExchangeBackpack(CharacterModel character, IInventoryCell from, IInventoryCell backpackCell, IInventories toInventories)
    {
        // Must be read before the exchange, which can replace the part at this index.
        var oldPart = character.Inventories.InventoryParts.ElementAtOrDefault(BackpackEquipBehaviour.PartIndex);
        Exchange(from, backpackCell, toInventories);
        if (oldPart is not null)
            character.Inventories.FreeUpBackpack(character, oldPart);
    }

    /// <summary>Each owner announces the change once, when both stacks are in their places.</summary>
    private void Exchange(IInventoryCell from, IInventoryCell to, IInventories toInventories)
    {
        // The flag is a private field, so the other owner has to be an Inventories too; any other
        // implementation fails at this cast.
        var other = (Inventories)toInventories;
        _isExchange = other._isExchange = true;
        try
        {
            PerformExchange(from, to);
        }
        finally
        {
            // Cleared even if a cell throws, and before the calls below, which would otherwise
            // return without telling anyone.
            _isExchange = other._isExchange = false;
        }

        CallInventoriesChanged();
        if (other != this)
            other.CallInventoriesChanged();
    }

    /// <summary>Empties both cells before it fills either, so that an old backpack is off before the new one is on.</summary>
    private static void PerformExchange(IInventoryCell from, IInventoryCell to)
    {
        // Kept in a local because the cell no longer has it after Remove. It is null when the
        // first cell was empty.
        var dragged = from.Stack;
        from.Remove(to.Stack);
        if (to.Stack is { } displaced)
        {
            to.Remove(dragged);
            from.Add(displaced);
        }

        if (dragged is not null)
            to.Add(dragged);
    }
}
