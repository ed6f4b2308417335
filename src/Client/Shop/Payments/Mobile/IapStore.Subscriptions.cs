/*
 * Remembers the player's subscriptions and decides how another one is bought.
 * TryCacheSubscriptionInfo fills _subscriptionInfos from orders, and SubscriptionPurchaseFlow
 * reads it to refuse, buy or upgrade. On Google Play an upgrade continues in
 * DoUpgradeWithFreshOrder once the purchases are fetched again, so failures there reach the
 * Listener and not the caller. CollectIntroductoryPrices sets up the collector whose prices the
 * price methods prefer to those of the base class.
 */
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <content>Subscriptions: a second one takes the place of the first, and prices may begin lower.</content>
public sealed partial class IapStore
{
    /// <summary>By product; that of the latest order. The first that was bought stands first.</summary>
    private readonly OrderedDictionary<string, PlatformSubscription> _subscriptionInfos = [];

    /// <summary>
    /// Null until CollectIntroductoryPrices has run; up to then the price methods give the base
    /// class's prices.
    /// </summary>
    private SubscriptionInfoCollector? _subscriptionInfoCollector;

    public override BrkSubscriptionInfo GetSubscriptionInfo(BrkStoreProduct product)
    {
        // The platform may leave an answer open as null, which becomes false here. An unknown
        // expiry is thus reported as not expired, although IsActive doesn't count it as active.
        if (_subscriptionInfos.TryGetValue(product.Id, out var info))
            return new BrkSubscriptionInfo(info.IsFreeTrial == true, info.IsSubscribed == true, info.IsExpired == true, info.ExpireDate);

        BrkStoreLogger.LogTelemetry("Subscription info not found in cache for product id:" + product.Id);
        return default;
    }

    public override void LogSubscription(string id)
    {
        if (GetProduct(id) is not { } product)
            BrkStoreLogger.LogTelemetry("[Subscription info] product not found for id:" + id);
        else if (!_subscriptionInfos.TryGetValue(id, out var info))
            BrkStoreLogger.LogTelemetry($"[Subscription info] {id} is not bought yet");
        else
            BrkStoreLogger.LogTelemetry(
                $"[Subscription info] product id:{id}, localized price str:{product.LocalizedPriceString}, localized price:{product.LocalizedPrice}, "
                + $"intro price:{info.IntroductoryPrice}, is cancelled:{info.IsCancelled}, is expired:{info.IsExpired}, "
                + $"is subscribed:{info.IsSubscribed}, is auto renewing:{info.IsAutoRenewing}, subscription period:{info.Period}");
    }

    /// <summary>That of the cheaper first period, if there is one.</summary>
    public override double GetItemPrice(string id) =>
        _subscriptionInfoCollector?.TryGetSubscriptionIntroductoryPrice(id, out var price, out _) == true ? (double)price : base.GetItemPrice(id);

    public override string GetItemLocalizedPrice(string id) =>
        _subscriptionInfoCollector?.TryGetSubscriptionIntroductoryPrice(id, out _, out var price) == true ? price : base.GetItemLocalizedPrice(id);

    /// <summary>
    /// Needs the filled catalogue, from which it takes the subscriptions to ask for. Google Play
    /// without a billing client gets the dummy, so onEnd is still called, just without introductory
    /// prices.
    /// </summary>
    private void CollectIntroductoryPrices(Action onEnd)
    {
        _subscriptionInfoCollector = new SubscriptionInfoCollector(StoreType switch
        {
            BrkStoreType.AppleAppStore => new AppleSubscriptionInfoCollectorImpl(_storeController.GetIntroductoryPrices()),
            BrkStoreType.GooglePlay when BillingClientFactory.CreateBillingClient(_manager) is { } client =>
                new GoogleSubscriptionInfoCollectorImpl(_manager, new BillingClientWrapper(_manager, client).QueryProductDetails),
            _ => new DummySubscriptionInfoCollectorImpl(),
        });
        // Subscribed before the collecting starts, because the news may come within CollectOffers,
        // as it does for Apple and the dummy. Later it would be missed.
        _subscriptionInfoCollector.OnSubscriptionsCached += onEnd;
        _subscriptionInfoCollector.CollectOffers(
            [.. _catalogue.Where(product => product.Type == BrkStoreProductType.Subscription).Select(product => product.Id)]);
    }

    /// <summary>
    /// Orders without a product or subscription details are passed over. A later order replaces the
    /// details but keeps the product's place in the order.
    /// </summary>
    private void TryCacheSubscriptionInfo(PlatformOrder? order)
    {
        if (order is { ProductId: { } id, Subscription: { } info })
            _subscriptionInfos[id] = info;
    }

    /// <summary>
    /// False says that no purchase was begun. On a Google Play upgrade true says no more than that
    /// the fetch is under way.
    /// </summary>
    private bool SubscriptionPurchaseFlow(StoreProductState request)
    {
        var id = request.ProductId;
        if (_subscriptionInfos.GetValueOrDefault(id) is { IsActive: true })
        {
            BrkStoreLogger.LogTelemetry($"SubscriptionPurchaseFlow: subscription '{id}' is already active, skipping purchase");
            return false;
        }

        // With no other active subscription there is nothing to replace, so it is an ordinary
        // purchase.
        if (FindActiveSubscription() is not { } current)
            return Purchase(id);

        // Noted before the stores part ways, so the request names the replaced subscription for
        // both.
        request.SubscriptionUpgradeFromProductId = current;
        BrkStoreLogger.LogTelemetry($"Upgrade subscription from:'{current}' to '{id}'");
        switch (StoreType)
        {
            // The App Store gets an ordinary purchase, without the old order. Google Play needs
            // that order to replace it, hence the fetch below.
            case BrkStoreType.AppleAppStore:
                return Purchase(id);
            case BrkStoreType.GooglePlay:
                // What was fetched at the start may be out of date.
                _storeController.FetchPurchases(
                    _manager.TakeAnswer<PlatformOrders?>(orders => DoUpgradeWithFreshOrder(id, orders), silence: null, AnswerTime));
                return true;
            default:
                BrkStoreLogger.LogError(
                    $"SubscriptionPurchaseFlow: unsupported social type:{_manager.Settings.ConfiguredSocialType}");
                return false;
        }
    }

    /// <summary>
    /// Example: "monthly" is active and "yearly" is wanted. If the fresh orders hold "monthly", its
    /// order is upgraded to "yearly"; if it is active in the cache but has no order, "yearly" is
    /// bought as usual. A failed fetch buys nothing.
    /// </summary>
    private void DoUpgradeWithFreshOrder(string id, PlatformOrders? orders)
    {
        if (orders is null)
        {
            BrkStoreLogger.LogTelemetry("SubscriptionPurchaseFlow: purchases fetch failed during upgrade for product:" + id);
            Fail("Purchases fetch failed during subscription upgrade");
            return;
        }

        // Must come before the search, which reads the cache and not the fetched orders.
        RefreshPurchaseCache(orders);
        if (FindActiveSubscription() is not { } current)
        {
            BrkStoreLogger.LogError("SubscriptionPurchaseFlow: no active subscription found after token refresh");
            Fail("Subscription order not found after token refresh");
        }
        else if (orders.Find(current) is { } order)
        {
            BrkStoreLogger.LogTelemetry("SubscriptionPurchaseFlow: upgrading from " + current);
            _storeController.UpgradeSubscription(order, id);
        }
        else
        {
            BrkStoreLogger.LogTelemetry(
                $"SubscriptionPurchaseFlow: subscription '{current}' not found in fresh purchases (likely cancelled), falling back to regular purchase");
            Purchase(id);
        }

        // SubscriptionPurchaseFlow has already returned true, so the listener is the way left to
        // report a failure.
        void Fail(string error) => Listener?.OnPurchaseFailed(this, GetProduct(id)!, BrkStorePurchaseFailureReason.Unknown, error);
    }

    /// <summary>
    /// Takes the earliest in the dictionary's order: with A expired and B and C active it gives B.
    /// Null if none is known to be unexpired.
    /// </summary>
    private string? FindActiveSubscription() =>
        _subscriptionInfos.Where(static subscription => subscription.Value.IsActive).Select(static subscription => subscription.Key).FirstOrDefault();
}
