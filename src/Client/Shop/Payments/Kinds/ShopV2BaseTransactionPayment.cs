/*
 * Carries a store purchase from the price label to its end. Pay stashes an intent for the pack,
 * waits for the save and then has the payments manager buy the intent's product. OnBuyCallback
 * hears the outcome: success leads through OnPaid to Complete, anything else drops the payment.
 * The waiting mark that Pay sets is taken away in Complete or in OnBuyCallback, so a subclass that
 * replaces OnPaid must still reach Complete.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Network;

namespace Murvel.Client.Shop;

/// <summary>A payment through the store. What it buys is saved before any money is taken.</summary>
public abstract class ShopV2BaseTransactionPayment(GameManager manager, ShopV2PackModel pack, ShopV2PaymentDescription description, World world)
    : GamePayment(manager, pack, description, world)
{
    /// <summary>
    /// The product of the stashed intent, kept in a field because the analytics need it when the
    /// store's answer arrives, after Pay has returned.
    /// </summary>
    private string? _intentTransaction;

    private PaymentsManager Payments => Manager.PaymentsManager;

    private string ProductId => TransactionId ?? string.Empty;

    private ShopV2Model Shop => World.Player.ShopV2Model;

    /// <summary>The store keeps the prices, so there is only the news to pass on.</summary>
    public override void CacheTransactionProps()
    {
        if (ProductId.Length > 0)
            CallPriceInitialized();
    }

    /// <summary>
    /// An amount of 0 or less gets the zero price text, except in the Windows store, where the
    /// store's own text is still used. Without a localized text the label is put together, as "4.99
    /// USD".
    /// </summary>
    public override string FormatPrice() => (Payments.GetItemPrice(ProductId), Payments.GetItemLocalizedPrice(ProductId)) switch
    {
        var (amount, _) when amount <= 0 && Manager.Settings.ConfiguredSocialType != TypeSocial.WinStore => GetTranslation("ui_button_shop_zero_price"),
        (var amount, "") => $"{amount} {Payments.GetItemPriceCurrencyCode(ProductId)}",
        var (_, text) => text,
    };

    /// <summary>
    /// With a modifier of 2 and a price of 4.99, 9.98 is rounded to 10 and shown as "$10". Without
    /// a modifier or a known currency symbol there is no old price.
    /// </summary>
    public override string FormatOldPrice() =>
        Pack.Description.OldPriceModifier is not 0 and var modifier
        && CurrencyTools.TryGetCurrencySymbol(Payments.GetItemPriceCurrencyCode(ProductId), out var symbol)
            ? $"{symbol}{(long)MathF.Round(modifier * (float)Payments.GetItemPrice(ProductId))}"
            : string.Empty;

    public override void Pay(ShopV2AnalyticsContext analyticsContext, Action? onComplete)
    {
        base.Pay(analyticsContext, onComplete);
        Waiting.AddActionInProgress(Waiting.UseCases.Shop, delay: 0);
        // No product means that no intent was stashed. The failure goes through OnBuyCallback like
        // one from the store, so the waiting mark set above is removed and the payment dropped.
        if ((_intentTransaction = Shop.CreateAndStashIntent(Pack, analyticsContext)) is not { Length: > 0 } product)
        {
            OnBuyCallback(BuyItemResult.FailResult("Can't aquire transaction id"));
            return;
        }

        Shop.StashIntentItemsInAnalyticsContext(product, analyticsContext);
        // The save is demanded first and the store is called when it is complete, so that the
        // intent is already kept if the game ends during the purchase.
        World.Player.DemandingSave.SetShopIntentionSave();
        Manager.CryptoManager.WaitSaveComplete(() => Payments.BuyItem(product, analyticsContext, OnBuyCallback));
    }

    /// <summary>The server has the order. It is complete once the goods, the gold and the VIP time have all arrived.</summary>
    protected virtual void OnPaid()
    {
        var sync = Manager.TransactionSyncStateListener;
        // The handler takes itself off at the first event, or a later sync would complete this
        // payment again. Until then the waiting mark stays.
        sync.OnPostTransactionsUseStateSynced += OnSynced;

        void OnSynced()
        {
            sync.OnPostTransactionsUseStateSynced -= OnSynced;
            Complete();
        }
    }

    protected void Complete()
    {
        Shop.AbandonedCart.OnPaymentCompleted(Pack);
        Waiting.RemoveActionInProgress(Waiting.UseCases.Shop);
        Manager.AnalyticsManager.SendBankHud(AnalyticsContext, _intentTransaction, "purchase", null);
        CallPaymentComplete();
    }

    private void OnBuyCallback(BuyItemResult result)
    {
        if (result.Success)
        {
            OnPaid();
            return;
        }

        Waiting.RemoveActionInProgress(Waiting.UseCases.Shop);
        DropPaymentComplete();
        // A deferred order has not failed, as it may still be paid outside the game. It returns
        // here, before the analytics and the abandoned cart hear of a cancellation.
        if (result.Deferred)
        {
            Manager.SystemMessageDialog.ShowPurchaseDefer();
            return;
        }

        // "left" stands for a player who cancelled, "canceled" for any other failure. The dialog
        // below follows the same split: who cancelled gets no error message.
        Manager.AnalyticsManager.SendBankHud(
            AnalyticsContext, _intentTransaction, result.ErrorIsUserCanceled ? "left" : "canceled", result.ErrorMessage);
        Shop.AbandonedCart.OnPaymentCanceled(Pack);
        if (!result.ErrorIsUserCanceled)
            Manager.DialogsManager.Get<ShowMessageNotifyDialog>()?.ShowBuyFail(result.ErrorMessage);
    }
}

/// <summary>Buys the product that the design data names.</summary>
public sealed class ShopV2TransactionPayment(GameManager manager, ShopV2PackModel pack, ShopV2TransactionPaymentDescription own, World world)
    : ShopV2BaseTransactionPayment(manager, pack, own, world)
{
    public override string TransactionId { get; } = own.TransactionId;
}

/// <summary>Buys the product that was chosen when the pack was generated.</summary>
public sealed class ShopV2StoredTransactionPayment(GameManager manager, ShopV2PackModel pack, ShopV2PaymentDescription description, World world)
    : ShopV2BaseTransactionPayment(manager, pack, description, world)
{
    public override string? TransactionId => Pack.TransactionId;
}
