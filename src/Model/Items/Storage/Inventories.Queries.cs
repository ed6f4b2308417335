/*
 * Answers questions about the stacks and cells of all parts without changing anything. Nearly
 * every query is one walk over Cells in part order, and lookups return the first match. IsOpenTo
 * and IsFreeFor hold the rule for where an item may go, which adding, dragging and the free cell
 * count share. Counts of items include broken cells, since their contents still belong to the
 * owner.
 */
using Murvel.Shared.Extensions;

namespace Murvel.Model.Items;

// The counts and sums are asked for every recipe of an open window and at every hit, so they allocate nothing.
public sealed partial class Inventories
{
    /// <summary>
    /// Runs lazily, so it sees the cells as they are when the caller reaches them. The ignored tags
    /// are those of cells, while itemTag is matched against the item. A tagged stack that is not a
    /// T makes the cast throw.
    /// </summary>
    public IEnumerable<T> GetStacks<T>(string itemTag, List<string>? ignoreTags = null)
        where T : IInventoryStack
    {
        foreach (var cell in Cells)
        {
            bool isIgnored = cell.IsTag && ignoreTags is not null && ignoreTags.Contains(cell.Tag);
            if (!isIgnored && cell.Stack is { } stack && stack.GetDescription().Tags.Contains(itemTag))
                yield return (T)stack;
        }
    }

    public IEnumerable<IInventoryStack> GetAllStacks()
    {
        foreach (var cell in Cells)
        {
            if (cell.Stack is { } stack)
                yield return stack;
        }
    }

    /// <summary>
    /// Appends to the list without clearing it, so a caller that reuses one clears it first.
    /// </summary>
    public void GetAllStacksNoAlloc(List<IInventoryStack> output)
    {
        foreach (var cell in Cells)
        {
            if (cell.Stack is { } stack)
                output.Add(stack);
        }
    }

    public IEnumerable<IInventoryStack> GetStacksWithStat(string statId, int statValue) =>
        GetAllStacks().Where(stack => stack.GetStat(statId).ToIntOrMin() == statValue);

    public IInventoryStack? GetStack(string stackId) => FindCell(stackId, static (cell, id) => cell.Stack?.Id == id)?.Stack;

    /// <summary>
    /// Stops at the first cell with the tag, so the result is null if that cell is empty, even if a
    /// later one with the same tag is not.
    /// </summary>
    public IInventoryStack? GetStackFromCellWithTag(string tag) => FindCell(tag, static (cell, tag) => cell.CheckTag(tag))?.Stack;

    /// <summary>
    /// Compares references: a clone with the same id and amount is not found. As cells store
    /// clones, pass a stack that was read from a cell.
    /// </summary>
    public IInventoryCell? FindCellWithStack(IInventoryStack stack) => FindCell(stack, static (cell, stack) => cell.Stack == stack);

    /// <summary>
    /// Both conditions apply to the same stack; an excluded tag on one does not rule out another.
    /// </summary>
    public bool HasStackWithTag(string includeTagId, string? excludeTagId = null)
    {
        foreach (var cell in Cells)
        {
            var tags = cell.Stack?.GetDescription().Tags;
            if (tags is not null && tags.Contains(includeTagId) && (excludeTagId is null || !tags.Contains(excludeTagId)))
                return true;
        }

        return false;
    }

    /// <summary>
    /// Adds the stat once per stack, without multiplying by the amount here. A null or empty tag
    /// takes in all stacks.
    /// </summary>
    public float GetStatAmount(string statId, string? tag = null)
    {
        float sum = 0;
        foreach (var cell in Cells)
        {
            if (cell.Stack is { } stack && (string.IsNullOrEmpty(tag) || stack.GetDescription().Tags.Contains(tag)))
                sum += stack.GetStat(statId);
        }

        return sum;
    }

    public int StackAmount(string stackId)
    {
        int sum = 0;
        foreach (var cell in Cells)
        {
            if (cell.Stack is { } stack && stack.Id == stackId)
                sum += stack.GetAmount();
        }

        return sum;
    }

    public int StackAmount(InventoryStackFilterMultiDescription filter)
    {
        int sum = 0;
        foreach (var cell in Cells)
        {
            if (cell.Stack is { } stack && filter.Check(stack.GetDescription()))
                sum += stack.GetAmount();
        }

        return sum;
    }

    /// <summary>
    /// Returns the number of items, not of stacks: two stacks of 5 give 10.
    /// </summary>
    public int GetStacksAmount(InventoryStackFilterMultiDescription filter) => StackAmount(filter);

    public List<string> BuilderPutAllHelperGetTagsFromInventories() =>
        [.. Cells.Where(cell => cell.IsTag).Select(cell => cell.Tag).Distinct()];

    /// <summary>
    /// Also true when there are no parts.
    /// </summary>
    public bool IsEmpty() => InventoryParts.TrueForAll(part => part.IsEmpty());

    public int CellsCount() => CountCells(static _ => true);

    public int AvailableCellsCount() => CountCells(static cell => !cell.IsBroken);

    public int OccupiedCellsCount() => CountCells(static cell => !cell.IsEmpty());

    /// <summary>
    /// Leaves broken cells out, so this and OccupiedCellsCount can add up to less than CellsCount.
    /// </summary>
    public int EmptyCellsCount() => CountCells(static cell => cell.IsEmpty() && !cell.IsBroken);

    /// <summary>
    /// Stricter than EmptyCellsCount, because the cell must also accept the item.
    /// </summary>
    public int FreeCellsCount(InventoryStackDescription stack)
    {
        int count = 0;
        foreach (var cell in Cells)
        {
            if (IsFreeFor(cell, stack))
                count++;
        }

        return count;
    }

    /// <summary>
    /// Check disregards breakage, so it is tested here. Whether the cell is empty is left to the
    /// caller, since merging needs an occupied one.
    /// </summary>
    private static bool IsOpenTo(IInventoryCell cell, InventoryStackDescription item) => !cell.IsBroken && cell.Check(item);

    private static bool IsFreeFor(IInventoryCell cell, InventoryStackDescription item) => cell.IsEmpty() && IsOpenTo(cell, item);

    /// <summary>
    /// The argument travels beside the delegate so that callers can pass static lambdas, which
    /// capture nothing and need no new object per call.
    /// </summary>
    private IInventoryCell? FindCell<TArgument>(TArgument argument, Func<IInventoryCell, TArgument, bool> matches)
    {
        foreach (var cell in Cells)
        {
            if (matches(cell, argument))
                return cell;
        }

        return null;
    }

    private int CountCells(Func<IInventoryCell, bool> matches)
    {
        int count = 0;
        foreach (var cell in Cells)
        {
            if (matches(cell))
                count++;
        }

        return count;
    }
}
