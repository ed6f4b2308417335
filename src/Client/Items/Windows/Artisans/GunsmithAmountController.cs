using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>How much of the gunsmith's price is there.</summary>
public sealed class GunsmithAmountController : ControllerBase
{
    [Authored] private Text _count;

    /// <param name="amountMax">The price; 0 while there is none.</param>
    public void SetAmount(int amount, int amountMax)
    {
        Owner.SetActive(amount != 0 || amountMax != 0);
        _count.Value = amountMax > 0 ? $"{amount}/{amountMax}" : $"{amount}";
        _count.Color = amount >= amountMax ? ItemColors.Better : ItemColors.Worse;
    }
}
