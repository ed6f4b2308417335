/*
 * Connects the shop to a mobile platform's store controller. The start is a chain in which an
 * answer begins the next step: connect, fetch products into _offers, fetch purchases, refresh the
 * product records, collect introductory prices, then OnInitializationComplete. Orders that come
 * before its end wait in _preInitPendingOrders; later ones go to _pendingOrders and stay there
 * until FinishPurchase confirms them. Listener callbacks pass through DispatchToMainThreadIfNeeded
 * before they touch these lists, which have no lock of their own.
 */
using Murvel.Client.Core;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Shop;

/// <summary>The store of a mobile platform. Each order is confirmed by its own id, since a player may have two open orders of one product.</summary>
public sealed partial class IapStore : BrkBaseStore, IStoreControllerListener
{
    /// <summary>Seconds in which the platform answers at the start, or else the start is tried again.</summary>
    private const float AnswerTime = 30;

    private const string NoAnswer = "The store doesn't answer.";

    private readonly GameManager _manager;
    private readonly IStoreController _storeController;
    private readonly IReadOnlyList<PlatformProductDefinition> _catalogue;
    /// <summary>
    /// By product id, and empty until OnProductsFetched. An id that is missing here can't be
    /// bought, and a pending order of it isn't passed on.
    /// </summary>
    private readonly Dictionary<string, PlatformProduct> _offers = [];

    /// <summary>Reported, and not confirmed yet.</summary>
    private readonly List<PlatformOrder> _pendingOrders = [];

    /// <summary>What the platform reported before the store was ready.</summary>
    private readonly List<PlatformOrder> _preInitPendingOrders = [];

    private bool _isInitialized;

    public IapStore(GameManager manager, IStoreController controller, IReadOnlyList<string> transactions, IReadOnlyList<string> subscriptions)
    {
        (_manager, _storeController) = (manager, controller);
        _catalogue =
        [
            .. transactions.Select(id => new PlatformProductDefinition(id, BrkStoreProductType.Consumable)),
            .. subscriptions.Select(id => new PlatformProductDefinition(id, BrkStoreProductType.Subscription)),
        ];
        StoreType = manager.Settings.ConfiguredSocialType switch
        {
            TypeSocial.GPGS => BrkStoreType.GooglePlay,
            TypeSocial.GameCenter or TypeSocial.Macos => BrkStoreType.AppleAppStore,
            _ => BrkStoreType.None,
        };
        // Comes last, since the platform may report orders as soon as it has a listener, and the
        // handlers need the fields above.
        controller.SetListener(this);
    }

    public override BrkStoreType StoreType { get; }

    public override bool IsInitialized => _isInitialized;

    public override void FreeDomain() => _storeController.SetListener(null);

    public override bool StartPurchase(StoreProductState request)
    {
        var id = request.ProductId;
        // One pattern refuses both an unknown id and a known product that is not for sale now.
        // False makes BuyItem end the purchase at once, as no listener call will follow.
        if (_offers.GetValueOrDefault(id) is not { IsAvailable: true } offer)
        {
            BrkStoreLogger.LogTelemetry(
                $"BuyProductID: FAIL. Not purchasing product {id}, either is not found or is not available for purchase");
            return false;
        }

        _storeController.SetAccountId(_manager.PlayerUid); // The store outlives the game, and the next one may be another player's.
        return offer.Definition.Type == BrkStoreProductType.Subscription ? SubscriptionPurchaseFlow(request) : Purchase(id);
    }

    /// <summary>
    /// An order that the game's server hasn't taken stays open, whatever else was bought of its product. A request without the id of an order
    /// means the first open one.
    /// </summary>
    public override void FinishPurchase(StoreProductState request)
    {
        // With open orders T1 and T2 of one product, a request with T2 finds T2, and a request
        // with an empty id finds T1, the earlier in the list.
        var order = _pendingOrders.Find(order =>
            order.ProductId == request.ProductId && (request.TransactionId.Length == 0 || order.TransactionId == request.TransactionId));
        if (order is null)
            return;

        BrkStoreLogger.LogTelemetry($"Confirming purchase for product id:{request.ProductId}, order:{request.OrderId}");
        // Leaves the list before it is confirmed, so that a repeated request with this transaction
        // id finds nothing and returns above.
        _pendingOrders.Remove(order);
        _storeController.ConfirmPurchase(order);
    }

    public override void ForceRestoreTransactions(Action onComplete) => _storeController.RestoreTransactions(_manager.TakeAnswer<(bool, string)>(end =>
    {
        BrkStoreLogger.LogTelemetry($"transactions restored with success:{end.Item1}, error:{end.Item2}");
        onComplete();
    }));

    /// <summary>
    /// A lost connection is reported as a failed start. PaymentsManager tries again only while the
    /// store isn't initialized; after that it just logs the error.
    /// </summary>
    void IStoreControllerListener.OnStoreDisconnected(string error) =>
        _manager.DispatchToMainThreadIfNeeded(() => Listener?.OnInitializeFailed(this, error));

    void IStoreControllerListener.OnPurchasePending(PlatformOrder order) =>
        _manager.DispatchToMainThreadIfNeeded(() => OnPurchasePending(order));

    void IStoreControllerListener.OnPurchaseConfirmed(PlatformOrder order) =>
        _manager.DispatchToMainThreadIfNeeded(() => TryCacheSubscriptionInfo(order));

    void IStoreControllerListener.OnPurchaseDeferred(PlatformOrder order) => _manager.DispatchToMainThreadIfNeeded(() =>
    {
        // Update gives null only for a null product id, so an order of a product without an offer
        // still reaches the listener.
        if (Update(order.ProductId, order, isDeferred: true) is { } product)
            Listener?.OnPurchaseDeferred(this, product);
        else
            BrkStoreLogger.LogError("OnDeferredPurchase: product is null");
    });

    void IStoreControllerListener.OnPurchaseFailed(string? productId, BrkStorePurchaseFailureReason reason, string details) =>
        _manager.DispatchToMainThreadIfNeeded(() =>
        {
            // The null order clears the purchase in the product's record. Orders in _pendingOrders
            // are not touched and can still be confirmed.
            if (Update(productId, null) is { } product)
                Listener?.OnPurchaseFailed(this, product, reason, details);
            else
                BrkStoreLogger.LogError("OnPurchaseFailedV2: product is null");
        });

    protected override void OnInitialize()
    {
        _manager.LogInfo("initialize store controller");
        _storeController.Connect(_manager.TakeAnswer<bool>(_ => OnStoreControllerConnected(), silence: false, AnswerTime));
    }

    /// <summary>Without a connection the products don't come either.</summary>
    private void OnStoreControllerConnected()
    {
        BrkStoreLogger.LogTelemetry("Store controller connected, fetching products from catalog provider");
        _storeController.FetchProducts(
            _catalogue, _manager.TakeAnswer<IReadOnlyList<PlatformProduct>?>(OnProductsFetched, silence: null, AnswerTime));
    }

    private void OnProductsFetched(IReadOnlyList<PlatformProduct>? products)
    {
        if (products is null)
        {
            Listener?.OnInitializeFailed(this, NoAnswer);
            return;
        }

        // The indexer overwrites, so a repeated start may bring the same products again without
        // failing on a duplicate key.
        foreach (var product in products)
            _offers[product.Definition.Id] = product;
        _storeController.FetchPurchases(_manager.TakeAnswer<PlatformOrders?>(OnInitialPurchasesFetched, silence: null, AnswerTime));
    }

    private void OnInitialPurchasesFetched(PlatformOrders? orders)
    {
        if (orders is null)
        {
            Listener?.OnInitializeFailed(this, NoAnswer);
            return;
        }

        // The records get their purchases before the listener hears that the store is ready,
        // because StartSelling may at once ask for purchases to restore.
        RefreshPurchaseCache(orders);
        ValidateIsoCodes();
        CollectIntroductoryPrices(() => OnInitializationComplete(orders));
    }

    private void OnInitializationComplete(PlatformOrders orders)
    {
        // A repeated start may reach this point twice. Only the first pass reports, or else the
        // listener would start selling again.
        if (_isInitialized)
            return;

        // Must be set before the loop below: OnPurchasePending would otherwise put the orders back
        // among the early ones and report none of them.
        _isInitialized = true;
        Listener?.OnInitializeCompleted(this);
        // An order may be both fetched and reported early. With A and B fetched and B and C early,
        // only C is kept here, and the loop handles A, B and C once each.
        var early = _preInitPendingOrders.FindAll(order => !orders.Pending.Any(order.IsSame));
        _preInitPendingOrders.Clear();
        foreach (var order in orders.Pending.Concat(early))
            OnPurchasePending(order);
    }

    /// <summary>The buyer waits for it, or it is left from an earlier run.</summary>
    private void OnPurchasePending(PlatformOrder order)
    {
        if (!_isInitialized)
        {
            _preInitPendingOrders.Add(order);
            return;
        }

        // Without a known offer the order is neither listed nor confirmed here, so it stays open
        // with the platform.
        if (order.ProductId is not { } id || !_offers.ContainsKey(id))
            return;

        // The platform may report an order again. The newer record replaces the older one, so that
        // one confirmation is enough to clear it from the list.
        _pendingOrders.RemoveAll(order.IsSame);
        _pendingOrders.Add(order);
        TryCacheSubscriptionInfo(order);
        Listener?.OnPurchaseSucceeded(this, Update(id, order)!);
    }

    private bool Purchase(string id)
    {
        // True means only that the platform was asked. The outcome comes later, as a pending,
        // deferred or failed order.
        BrkStoreLogger.LogTelemetry($"Purchasing product asynchronously: '{id}'");
        _storeController.PurchaseProduct(id);
        return true;
    }

    private void RefreshPurchaseCache(PlatformOrders orders)
    {
        foreach (var id in _offers.Keys)
        {
            // A product without an order gets a null purchase, which wipes what an earlier refresh
            // had left in its record.
            var order = orders.Find(id);
            Update(id, order, order is not null && orders.Deferred.Contains(order));
            TryCacheSubscriptionInfo(order);
        }
    }

    /// <summary>Makes the record of a product agree with the platform.</summary>
    /// <returns>None without a product.</returns>
    private BrkStoreProduct? Update(string? productId, PlatformOrder? order, bool isDeferred = false)
    {
        if (productId is null)
            return null;

        var offer = _offers.GetValueOrDefault(productId);
        // A product without an offer counts as a consumable and gets no price, but still has a
        // record to report a failure or a deferral with.
        AddProduct(new BrkStoreProduct(productId, offer?.Definition.Type ?? BrkStoreProductType.Consumable));
        var product = GetProduct(productId)!;
        if (offer is not null)
            product.SetPriceInfo(offer.PriceText, offer.IsoCurrencyCode, offer.Price);
        product.Purchase = order is null ? null : Describe(order) with { IsGooglePurchasedProductDeferred = isDeferred };
        return product;
    }

    private BrkStorePurchase Describe(PlatformOrder order)
    {
        // The App Store's order needs no parsing: its transaction id serves as both ids, and the
        // signed transaction, or an empty text, is the payload.
        if (StoreType == BrkStoreType.AppleAppStore)
        {
            return new BrkStorePurchase(order.TransactionId, order.TransactionId, order.Receipt, order.SignedTransaction ?? string.Empty)
            {
                AppleOriginalTransactionID = order.OriginalTransactionId,
            };
        }

        // Google's data lies three levels deep, each a JSON text inside the one before: the
        // receipt holds "Payload", that holds "json", and that holds orderId, purchaseState and
        // purchaseToken. Other stores need only the first level.
        var payload = JSONUtil.ReadJsonText(order.Receipt).Text("Payload");
        if (StoreType != BrkStoreType.GooglePlay)
            return new BrkStorePurchase(order.TransactionId, order.TransactionId, order.Receipt, payload);

        var purchase = JSONUtil.ReadJsonText(JSONUtil.ReadJsonText(payload).Text("json"));
        // An empty receipt is passed over in silence. One with content but no readable purchase is
        // logged, and the purchase is still built, from what the empty object gives.
        if (order.Receipt.Length > 0 && purchase.Count == 0)
            BrkStoreLogger.LogError("unable to parse google play purchase token:" + order.ProductId);
        return new BrkStorePurchase(purchase.Text("orderId"), order.TransactionId, order.Receipt, payload)
        {
            GooglePurchaseState = purchase.ContainsKey("purchaseState") ? purchase.Text("purchaseState") : null,
            GooglePurchaseToken = purchase.Text("purchaseToken"),
        };
    }

    /// <summary>Reports products whose currency has no proper code, where the server wants to know.</summary>
    private void ValidateIsoCodes()
    {
        if (!_manager.ServerConfig.IsValidateIsoCodes)
            return;

        // Only the length is checked: "USD" passes, "US" or an empty code is reported. Products
        // that aren't for sale are left out.
        var bad = _offers.Values.Where(offer => offer is { IsAvailable: true, IsoCurrencyCode.Length: not 3 })
            .Select(offer => $"id:{offer.Definition.Id}, iso_code:{offer.IsoCurrencyCode}").ToList();
        // All the bad products go into one report, a line for each.
        if (bad.Count > 0)
            _manager.BugReporting.CreateUserReport(
                "#invalid_iap_iso_code", $"Store target:{_manager.Settings.ConfiguredSocialType}\n{string.Join('\n', bad)}");
    }
}
