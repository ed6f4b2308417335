/*
 * Ties a pack to its pay buttons, parts, wallet and result observer for one showing. OnInit builds
 * and wires these once, Setup fills them with a pack, OnShow reports the opening, and OnHide
 * detaches them and forgets the pack. So each showing needs a new Setup, and Setup needs OnInit to
 * have run. Derived windows change what follows a payment through AfterPurchase.
 */
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>The window of one pack. Call <see cref="Setup"/> before it is shown.</summary>
public abstract class ShopV2PackDialog : ModalDialogController
{
    /// <summary>None in the windows whose card does the selling.</summary>
    [Authored] protected ShopV2PayButtonsController? _payButtons;
    /// <summary>
    /// Null from OnHide until the next Setup, like the analytics context.
    /// </summary>
    protected ShopV2PackModel? _pack;
    protected ShopV2AnalyticsContext? _analyticsContext;
    protected ShopV2RewardResultObserver _resultObserver = null!;

    [Authored] private ShopV2PayButtonsController? _altPayButtons;
    [Authored] private ShopV2PackPart[] _parts = [];

    /// <summary>What the player has, beside what it costs.</summary>
    [Authored] private CurrencyController? _wallet;

    public virtual void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        (_pack, _analyticsContext) = (pack, analyticsContext);
        // Takes the observer that OnInit made. Both sets of buttons share it, and their sales
        // differ only in the payment.
        var sale = new ShopV2PayButtonParameters(pack, pack.Payment, analyticsContext, _resultObserver);
        _payButtons?.Setup(sale);
        _altPayButtons?.Setup(sale with { Payment = pack.AltPayment });
        foreach (var part in _parts)
            part.Setup(pack);
    }

    protected override void OnInit()
    {
        _resultObserver = new(_manager);
        _wallet?.Init(_manager);
        foreach (var part in _parts)
            part.Init(_manager);
        // Either set of buttons may be missing; OfType drops the nulls.
        foreach (var buttons in new[] { _payButtons, _altPayButtons }.OfType<ShopV2PayButtonsController>())
        {
            buttons.Init(_manager);
            Listen(buttons, nameof(buttons.OnPaymentCompleted), OnPaymentCompleted);
            // A rejected payment hides the window directly and doesn't pass through AfterPurchase.
            Listen(buttons, nameof(buttons.OnPayRejected), Hide);
        }
    }

    protected override void OnShow()
    {
        _wallet?.Show();
        // Skipped without a Setup, as the report needs both the pack's transaction id and the
        // context.
        if (_pack is not null && _analyticsContext is not null)
            _manager.AnalyticsManager.SendOpenShopProductCard(_pack.Payment.TransactionId, _analyticsContext);
        if (_manager.RunningWorld.Providers.Debug.LogShopV2)
            Stage.Log.Info($"#ShopV2# Open pack dialog: {_pack?.Description.Id}");
    }

    protected override void OnHide()
    {
        _wallet?.Hide();
        _payButtons?.OnHide();
        _altPayButtons?.OnHide();
        foreach (var part in _parts)
            part.OnHide();
        // The observer lives as long as the window, so it is unsubscribed after each showing, not
        // replaced.
        _resultObserver.Unsubscribe();
        (_pack, _analyticsContext) = (null, null);
    }

    /// <summary>
    /// Override it to keep the window open after a payment. It runs only while the window is shown.
    /// </summary>
    protected virtual void AfterPurchase() => Hide();

    // The answer of a store or the server may come after the window has gone.
    private void OnPaymentCompleted()
    {
        if (IsShow)
            AfterPurchase();
    }
}
