/*
 * Takes stacks of an item out of the cells, to discard them, hand them to another owner or replace
 * them. Each method walks the cells and changes those whose stack has the given id, or the one
 * cell that holds the given stack. Reduce decides between lowering an amount and emptying the
 * cell, so that no stack of zero stays behind. InventoryChanged is raised explicitly after the
 * walk.
 */
namespace Murvel.Model.Items;

// Broken cells give up their stacks like any other.
public sealed partial class Inventories
{
    /// <summary>
    /// Returns what was really taken, which is less than asked if the owner has less. With stacks
    /// of 5 and 5 and an amount of 7, the first is removed, the second drops to 3, and 7 is
    /// returned.
    /// </summary>
    public int RemoveStackAmount(string stackId, int amount, List<IInventoryStack>? removedStacks = null)
    {
        int removed = 0;
        foreach (var cell in Cells)
        {
            if (removed >= amount)
                break;
            if (cell.Stack is not { } stack || stack.Id != stackId)
                continue;

            int taken = Math.Min(amount - removed, stack.GetAmount());
            // Only stacks taken whole are listed, and they keep their amount, because Reduce then
            // just removes them from the cell.
            if (taken == stack.GetAmount())
                removedStacks?.Add(stack);
            Reduce(cell, stack, taken);
            removed += taken;
        }

        CallInventoriesChanged();
        return removed;
    }

    public int MoveStackAmount(string stackId, int amount, IInventories toInventories)
    {
        int moved = 0;
        foreach (var cell in Cells)
        {
            if (moved >= amount)
                break;
            if (cell.Stack is not { } stack || stack.Id != stackId)
                continue;

            int offered = Math.Min(amount - moved, stack.GetAmount());
            var copy = stack.Clone().WithAmount(offered);
            // On false the copy holds what did not fit: with 8 offered and 3 left over, 5 were
            // taken. The source is reduced only by that, so nothing is lost or doubled.
            int taken = toInventories.Add(copy) ? offered : offered - copy.GetAmount();
            Reduce(cell, stack, taken);
            moved += taken;
            // The other owner has no more room for this item.
            if (taken < offered)
                break;
        }

        if (moved > 0)
            CallInventoriesChanged();
        return moved;
    }

    /// <summary>
    /// Without a prefab the stacks are just removed. Otherwise each cell gets its own clone with
    /// the old stack's amount.
    /// </summary>
    public void ReplaceAllStacks(string oldStackId, IInventoryStack? stackPrefab)
    {
        foreach (var cell in Cells)
        {
            if (cell.Stack is not { } stack || stack.Id != oldStackId)
                continue;

            cell.Remove();
            if (stackPrefab is not null)
                cell.Add(stackPrefab.Clone().WithAmount(stack.GetAmount()));
        }

        CallInventoriesChanged();
    }

    public void RemoveStack(IInventoryStack stack)
    {
        if (FindCellWithStack(stack) is not { } cell)
            return;

        cell.Remove();
        CallInventoriesChanged();
    }

    private static void Reduce(IInventoryCell cell, IInventoryStack stack, int amount)
    {
        if (amount < stack.GetAmount())
            stack.ChangeAmount(-amount);
        else
            cell.Remove();
    }
}
