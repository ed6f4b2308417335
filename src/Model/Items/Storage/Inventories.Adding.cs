/*
 * Puts stacks into an owner's cells and tells beforehand how much would fit. Add tops up stored
 * stacks first and then uses one free cell for the rest. The room counts look at the same places:
 * stored stacks of the item, and empty cells that accept it. A broken cell never counts as room.
 * Split uses the same search for a free cell to place half of a stack.
 */
namespace Murvel.Model.Items;

public sealed partial class Inventories
{
    public IInventoryCell? GetFreeCell(IInventoryStack stack) => FindEmptyCell(stack, excludeInventoryIndex: -1);

    public IInventoryCell? FindEmptyCell(IInventoryStack stack, int excludeInventoryIndex)
    {
        var item = stack.GetDescription();
        for (int i = 0; i < InventoryParts.Count; i++)
        {
            if (i == excludeInventoryIndex)
                continue;

            foreach (var cell in InventoryParts[i].Cells)
            {
                if (IsFreeFor(cell, item))
                    return cell;
            }
        }

        return null;
    }

    /// <summary>
    /// Uses up the passed stack: Merge draws from it, and once a free cell holds a clone of the
    /// rest, its amount is set to 0. On false it keeps what did not fit, which MoveStackAmount
    /// reads to learn how much was taken.
    /// </summary>
    public bool Add(IInventoryStack stack)
    {
        int amountBefore = stack.GetAmount();
        foreach (var cell in Cells)
        {
            if (stack.IsEmpty())
                break;
            if (cell.Stack is { } stored && stored.CheckMerge(stack) && IsOpenTo(cell, stack.GetDescription()))
                stored.Merge(stack);
        }

        bool isPlaced = stack.IsEmpty();
        if (!isPlaced && GetFreeCell(stack) is { } freeCell)
        {
            freeCell.Add(stack);
            stack.WithAmount(0);
            isPlaced = true;
        }

        // A partial merge is announced too, although the method then returns false.
        if (isPlaced || stack.GetAmount() != amountBefore)
        {
            CallStackAdded(stack);
            CallInventoriesChanged();
        }

        return isPlaced;
    }

    public bool CanAddAll(IReadOnlyDictionary<InventoryStackDescription, int>? stacks)
    {
        if (stacks is null || stacks.Count == 0)
            return false;

        // Shared by all items of the call, so that one empty cell is not promised to two of them.
        var reservedCells = new List<IInventoryCell>();
        return stacks.All(pair => StackAmountFreeSpace(pair.Value, pair.Key, reservedCells) >= pair.Value);
    }

    public int StackAmountFreeSpace(InventoryStackDescription stack) => RoomInStacks(stack) + FreeCellsCount(stack) * stack.MaxAmount;

    /// <summary>
    /// Reserves empty cells only until the need is met. With 25 needed, room for 3 in stored stacks
    /// and a maximum of 10, it reserves three cells (13, 23, 33) and returns 25.
    /// </summary>
    public int StackAmountFreeSpace(int needAmount, InventoryStackDescription stack, List<IInventoryCell> reservedCells)
    {
        int room = RoomInStacks(stack);
        foreach (var cell in Cells)
        {
            if (room >= needAmount)
                break;
            if (IsFreeFor(cell, stack) && !reservedCells.Contains(cell))
            {
                reservedCells.Add(cell);
                room += stack.MaxAmount;
            }
        }

        return Math.Min(room, needAmount);
    }

    /// <summary>
    /// True only if a single stored stack can take the whole amount, whereas Add may spread it over
    /// several.
    /// </summary>
    public bool CheckMerge(IInventoryStack stack) => GetAvailableMerge(stack, stack.GetAmount()) > 0;

    public int GetAvailableMerge(IInventoryStack stack, int minimum)
    {
        foreach (var cell in Cells)
        {
            if (cell.Stack is { } stored && stored.Id == stack.Id && stored.Room() >= minimum && IsOpenTo(cell, stack.GetDescription()))
                return stored.Room();
        }

        return 0;
    }

    /// <summary>
    /// Split itself repeats only the tests of the amount and the free cell, so the lock and the
    /// quest item must be checked here first.
    /// </summary>
    public bool CheckSplit(IInventoryCell? cell) =>
        cell?.Stack is { } stack
        && !cell.CheckLocked()
        && !stack.GetDescription().IsQuestItem
        && stack.GetAmount() >= 2
        && GetFreeCell(stack) is not null;

    public void Split(IInventoryCell? cell)
    {
        if (cell?.Stack is not { } stack || stack.GetAmount() < 2 || GetFreeCell(stack) is not { } target)
            return;

        // Rounds down: of 5 items, 2 move and 3 stay.
        int half = stack.GetAmount() / 2;
        var copy = stack.Clone().WithAmount(half);
        stack.ChangeAmount(-half);
        target.Add(copy);
        CallInventoriesChanged();
    }

    private int RoomInStacks(InventoryStackDescription item)
    {
        int room = 0;
        foreach (var cell in Cells)
        {
            if (cell.Stack is { } stored && stored.Id == item.Id && IsOpenTo(cell, item))
                room += stored.Room();
        }

        return room;
    }
}
