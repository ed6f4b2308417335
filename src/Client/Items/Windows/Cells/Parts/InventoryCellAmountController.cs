/*
 * Follows the amount of one stack at a time: SetStack moves the subscription to the new stack, and
 * later changes arrive through AmountChanged.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>How many there are in a counted stack.</summary>
public sealed class InventoryCellAmountController : ControllerBase
{
    [Authored] private Text _amount;

    private LimitedInventoryStack? _stack;

    public void SetStack(IInventoryStack? stack, bool isValid)
    {
        // Before the field is overwritten, or the former stack would go on changing this number.
        _stack?.AmountChanged -= OnAmountChanged;
        // Stacks of other types become null here, which hides the number.
        _stack = stack as LimitedInventoryStack;
        _stack?.AmountChanged += OnAmountChanged;
        Owner.SetActive(_stack is not null);
        _amount.SetAlpha(isValid ? 1 : 0.5f);
        ShowAmount(_stack?.Amount ?? 0);
    }

    protected override void OnDestroy() => _stack?.AmountChanged -= OnAmountChanged;

    private void OnAmountChanged(IInventoryStack stack, int oldAmount, int newAmount) => ShowAmount(newAmount);

    /// <summary>
    /// An amount of 0 is shown as 1.
    /// </summary>
    private void ShowAmount(int amount) => _amount.SetNumber(Math.Max(amount, 1));
}
