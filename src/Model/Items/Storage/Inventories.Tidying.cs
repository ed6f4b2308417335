/*
 * Rearranges stacks inside one owner without changing how many items it has. Compact merges partly
 * filled stacks to empty cells, and CompactCellsCount works out how few cells would do. Sort
 * leaves amounts alone and only changes which cell holds which stack. None of them raises
 * InventoryChanged directly.
 */
namespace Murvel.Model.Items;

public sealed partial class Inventories
{
    public void Compact(int freeCellsNeeded)
    {
        // Full stacks can neither take nor need a merge and are left out. Within a group, working
        // cells come before broken ones, and the largest groups go first.
        var groups = Cells
            .Where(cell => cell.Stack is LimitedInventoryStack stack && stack.Room() > 0)
            .GroupBy(cell => cell.Stack?.Id)
            .Select(group => group.OrderBy(cell => cell.IsBroken).ToList())
            .OrderByDescending(cells => cells.Count)
            .ToList();

        // Counts emptied cells and is first compared at 1, so a freeCellsNeeded of 0 never stops
        // the work early.
        int freed = 0;
        foreach (var cells in groups)
        {
            // From the last cells into the first, so that broken cells are drained before any other.
            for (int target = 0, source = cells.Count - 1; target < source && !cells[target].IsBroken; source--)
            {
                // A target that could not empty the source is full, so the next one is tried. With
                // a maximum of 10 and stacks of 6, 5 and 4, the 4 fills the 6, then the 5 finds no
                // other target and stays: 10 and 5.
                while (target < source && !Pour(cells[source], cells[target]))
                    target++;
                if (target == source)
                    break;
                if (++freed == freeCellsNeeded)
                    return;
            }
        }
    }

    /// <summary>
    /// Divides rounding up: 25 items with a maximum of 10 give (25 + 9) / 10 = 3 cells.
    /// </summary>
    public int CompactCellsCount() => GetAllStacks()
        .GroupBy(stack => stack.GetDescription())
        .Sum(stacks => (stacks.Sum(stack => stack.GetAmount()) + stacks.Key.MaxAmount - 1) / stacks.Key.MaxAmount);

    public bool Sort(bool desc)
    {
        // Stacks in broken cells stay where they are.
        var cells = Cells.Where(cell => !cell.IsBroken).ToList();
        var stacks = cells.Select(cell => cell.Stack).OfType<IInventoryStack>().Where(stack => !stack.IsEmpty()).OrderBy(IsNotQuestItem);
        // The list must be complete before the loop, because the query reads the very cells that
        // the loop rewrites.
        var sorted = (desc ? stacks.ThenByDescending(InventoriesHelper.SortKey) : stacks.ThenBy(InventoriesHelper.SortKey)).ToList();

        bool moved = false;
        for (int i = 0; i < cells.Count; i++)
        {
            if (i >= sorted.Count)
            {
                cells[i].Remove();
            }
            else if (cells[i].Stack != sorted[i])
            {
                // Add stores a clone, so a later cell still holds the original until its own turn,
                // when it is replaced or emptied. That is why no stack ends up twice.
                cells[i].Remove();
                cells[i].Add(sorted[i]);
                moved = true;
            }
        }

        return moved;
    }

    /// <summary>
    /// False sorts before true, so quest items come first in either direction.
    /// </summary>
    private static bool IsNotQuestItem(IInventoryStack stack) => !stack.GetDescription().IsQuestItem;

    /// <returns>Whether that emptied the source.</returns>
    private static bool Pour(IInventoryCell source, IInventoryCell target)
    {
        if (source.Stack is not { } from || target.Stack is not { } to)
            return false;

        int amount = Math.Min(from.GetAmount(), to.Room());
        to.ChangeAmount(amount);
        from.ChangeAmount(-amount);
        if (from.IsEmpty())
            source.Remove();
        return from.IsEmpty();
    }
}
