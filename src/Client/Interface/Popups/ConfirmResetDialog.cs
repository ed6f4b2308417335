using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>A question with a price, and the donuts that the player has.</summary>
[TypeKey<DialogController>("confirm_reset")]
public sealed class ConfirmResetDialog : ConfirmBuyDialog
{
    [Authored] private CurrencyController _currencyController;

    private Action<bool>? _onClose;

    /// <param name="term">Of the question.</param>
    /// <param name="onClose">Is told whether the player agreed. It takes the price.</param>
    public void Show(string term, int amount, Action<bool>? onClose)
    {
        SetText(term.ToLocalized(), amount.ToStringLookup());
        _onClose = onClose;
        Show();
    }

    protected override void OnInit()
    {
        base.OnInit();
        _currencyController.Init(_manager);
    }

    protected override void OnDispose() => _currencyController.Dispose();

    protected override void OnShow() => _currencyController.Show();

    protected override void OnHide()
    {
        _currencyController.Hide();
        _onClose = null;
    }

    protected override void OnConfirmButtonClick()
    {
        _onClose?.Invoke(true);
        base.OnConfirmButtonClick();
    }

    protected override void OnBackgroundButtonClick()
    {
        _onClose?.Invoke(false);
        base.OnBackgroundButtonClick();
    }
}
