using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Routines;

namespace Murvel.Client.Shop;

/// <summary>Sells on the hub's pages.</summary>
public sealed class AghanimShopImpl(GameManager manager) : WebCheckout(manager)
{
    /// <summary>Seconds in the game after which the player has probably paid.</summary>
    private const int TimeoutSeconds = 7;

    private readonly BkAghanimApiProvider _apiProvider = new(manager);

    public override BrkStoreType StoreType => BrkStoreType.Aghanim;

    /// <summary>What the player has paid and not received is reported along with the products.</summary>
    public override void FetchProducts(IReadOnlyList<string> transactions, IReadOnlyList<string> subscriptions) =>
        _apiProvider.GetInAppItems(items => _apiProvider.GetUnconsumedOrders(orders =>
        {
            OnCatalogue(items, transactions);
            foreach (var (sku, orderId) in orders.Where(order => transactions.Contains(order.Sku) && items.Exists(item => item.Sku == order.Sku)))
                Listener.OnPurchaseSuccess(sku, "{}", orderId);
        }));

    public override void StartPurchase(string id) => _apiProvider.GetCheckoutUrl(
        id,
        page => OnCheckoutUrlReceived(id, page),
        error => Listener.OnPurchaseFailed(id, BrkStorePurchaseFailureReason.ProductUnavailable, error));

    protected override IEnumerator AwaitPayment(string productId, string orderId)
    {
        for (var seconds = 0; seconds < TimeoutSeconds; seconds += Manager.ApplicationFocus ? 1 : 0)
            yield return Wait.Seconds(1);
        Listener.OnPurchaseSuccess(productId, "{}", orderId);
    }
}
