using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Routines;

namespace Murvel.Client.Shop;

/// <summary>A shop whose products are paid on a page in the browser. Only the game's server knows whether the player has paid.</summary>
public abstract class WebCheckout(GameManager manager) : IBrkPurchasingStoreImpl
{
    private Routine? _waiting;

    public abstract BrkStoreType StoreType { get; }

    protected GameManager Manager => manager;

    protected IBrkPurchasingStoreImplListener Listener { get; private set; } = null!;

    public void Initialize(IBrkPurchasingStoreImplListener listener) => (Listener = listener).OnSetupSuccess();

    public abstract void FetchProducts(IReadOnlyList<string> transactions, IReadOnlyList<string> subscriptions);

    public abstract void StartPurchase(string id);

    /// <summary>The server has settled it.</summary>
    public virtual void FinishPurchase(string id, string transactionId)
    {
    }

    /// <param name="sold">What the game sells; the rest of the catalogue is left out.</param>
    protected void OnCatalogue(IReadOnlyCollection<WebStoreItem> items, IReadOnlyList<string> sold)
    {
        if (items.Count == 0)
            Listener.OnSetupFailed("No products available");
        else
            Listener.OnProductsFetched([.. items.Where(item => sold.Contains(item.Sku)).Select(Describe)]);
    }

    /// <summary>Opens the page and waits for the player to come back, in place of waiting for an earlier page.</summary>
    protected void OnCheckoutUrlReceived(string productId, WebCheckoutPage page)
    {
        if (page.Url.Length == 0)
        {
            Listener.OnPurchaseFailed(productId, BrkStorePurchaseFailureReason.PurchasingUnavailable, "Checkout URL is empty");
            return;
        }

        StoreConfig.OpenUrl(page.Url);
        _waiting?.Stop();
        _waiting = manager.Run(AwaitPayment(productId, page.OrderId));
    }

    /// <summary>Reports the outcome.</summary>
    protected abstract IEnumerator AwaitPayment(string productId, string orderId);

    protected static BrkStoreProduct Describe(WebStoreItem item)
    {
        var product = new BrkStoreProduct(item.Sku, item.IsConsumable ? BrkStoreProductType.Consumable : BrkStoreProductType.NonConsumable);
        product.SetPriceInfo($"{item.Price} {item.Currency}", item.Currency, item.Price);
        return product;
    }
}
