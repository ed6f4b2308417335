/*
 * Follows one cell and the stack in it, and calls back on a change of either. The constructor
 * doesn't call back, so the owner draws the first state itself, and must call Dispose to end the
 * subscriptions.
 */
using Murvel.Model.Items;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Tells when a cell gets another stack, or its stack another amount.</summary>
public sealed class CellWatch : IDisposable
{
    private readonly IInventoryCell? _cell;
    private readonly Action _changed;
    private IInventoryStack? _stack;

    public CellWatch(IInventoryCell? cell, Action changed)
    {
        (_cell, _changed) = (cell, changed);
        cell?.StackAdded += OnStackChanged;
        cell?.StackRemoved += OnStackChanged;
        Follow(cell?.Stack);
    }

    public void Dispose()
    {
        _cell?.StackAdded -= OnStackChanged;
        _cell?.StackRemoved -= OnStackChanged;
        Follow(null);
    }

    /// <summary>Writes a stack's amount; nothing for what doesn't stack.</summary>
    public static void ShowAmount(Text label, IInventoryStack? stack)
    {
        if (stack is null || stack.MaxAmount() == 1)
            label.Value = "";
        else
            label.ShowNumber(stack.GetAmount());
    }

    /// <summary>
    /// Lets go of the old stack first, so that at most one is followed; null follows none.
    /// </summary>
    private void Follow(IInventoryStack? stack)
    {
        _stack?.AmountChanged -= OnAmountChanged;
        _stack = stack;
        _stack?.AmountChanged += OnAmountChanged;
    }

    private void OnStackChanged(IInventoryCell cell, IInventoryStack stack)
    {
        // Takes what the cell holds now, as the stack passed in may be the removed one.
        Follow(cell.Stack);
        _changed();
    }

    private void OnAmountChanged(IInventoryStack stack, int oldAmount, int newAmount) => _changed();
}
