using Murvel.Model.Shop;
using Murvel.Shared.Network;

namespace Murvel.Client.Shop;

/// <summary>
/// The adapter to one channel of payment. A purchase is finished with it only after the game's server has taken the order, so one
/// that is interrupted is offered again.
/// </summary>
public abstract class BrkBaseStore
{
    public const int MaxInitAttempts = 5;

    private readonly OrderedDictionary<string, BrkStoreProduct> _products = [];
    private int _initAttempts;

    public abstract BrkStoreType StoreType { get; }

    public abstract bool IsInitialized { get; }

    public bool IsPrimaryStore { get; private set; }

    public IEnumerable<BrkStoreProduct> Products => _products.Values;

    protected IBrkStoreListener? Listener { get; private set; }

    public void Initialize(IBrkStoreListener listener, bool isPrimaryStore)
    {
        (Listener, IsPrimaryStore) = (listener, isPrimaryStore);
        var attempt = ++_initAttempts;
        OnInitialize();
        BrkStoreLogger.LogTelemetry(
            $"Initialize store StoreType: {StoreType}, IsPrimaryStore: {isPrimaryStore}, Attempt: {attempt}/{MaxInitAttempts}");
    }

    public bool HasInitAttempts() => _initAttempts < MaxInitAttempts;

    /// <summary>Counted from 0.</summary>
    public int GetInitAttempt() => _initAttempts - 1;

    public BrkStoreProduct? GetProduct(string id) => _products.GetValueOrDefault(id);

    /// <summary>The first product of an id stays.</summary>
    public void AddProduct(BrkStoreProduct product) => _products.TryAdd(product.Id, product);

    public StoreProductState CreatePurchaseRequest(string id, ShopV2AnalyticsContext? analyticsContext, Action<BuyItemResult>? callback) =>
        new(this, id, callback) { AnalyticsContext = analyticsContext };

    public static void UpdatePurchaseRequest(StoreProductState request, BrkStoreProduct product)
    {
        request.PurchasingProduct = product;
        (request.OrderId, request.TransactionId) = (product.Purchase?.OrderId ?? string.Empty, product.Purchase?.TransactionId ?? string.Empty);
        request.IsGooglePurchasedProductDeferred = product.Purchase?.IsGooglePurchasedProductDeferred == true;
        request.GooglePurchaseState = product.Purchase?.GooglePurchaseState;
        if (product is { HasReceipt: true, Purchase: { } purchase })
            request.Payload = purchase.Payload;
    }

    /// <summary>Requests for the products of a type that still hold a receipt.</summary>
    public List<StoreProductState> GetPurchasesToRestore(BrkStoreProductType type, ShopV2Model shop) =>
        [.. Products.Where(product => product.HasReceipt && product.Type == type).Select(product => CreateUnaskedRequest(product, shop))];

    /// <summary>For a purchase that nobody waits for.</summary>
    public StoreProductState CreateUnaskedRequest(BrkStoreProduct product, ShopV2Model shop)
    {
        var request = CreatePurchaseRequest(product.Id, shop.GetAnalyticsContextForTransaction(product.Id), null);
        UpdatePurchaseRequest(request, product);
        return request;
    }

    /// <summary>Whether it only lists unfinished purchases with its products, rather than reporting each.</summary>
    public bool ShouldRestoreTransactionsAfterInit(TypeSocial social) =>
        social != TypeSocial.Aghanim
        && (StoreType == BrkStoreType.Aghanim || social is TypeSocial.Huawei or TypeSocial.CafeBazaar or TypeSocial.Steam or TypeSocial.Myket);

    public virtual double GetItemPrice(string id) => (double)(GetProduct(id)?.LocalizedPrice ?? 0);

    public virtual string GetItemLocalizedPrice(string id) => GetProduct(id)?.LocalizedPriceString ?? string.Empty;

    public string GetItemPriceCurrencyCode(string id) => GetProduct(id)?.IsoCurrencyCode ?? string.Empty;

    /// <returns>False if it could not begin; otherwise the listener hears the outcome, or already has.</returns>
    public abstract bool StartPurchase(StoreProductState request);

    public abstract void FinishPurchase(StoreProductState request);

    /// <summary>Asks the outside store to report its purchases again, where it can.</summary>
    public virtual void ForceRestoreTransactions(Action onComplete) => onComplete();

    public virtual BrkSubscriptionInfo GetSubscriptionInfo(BrkStoreProduct product) => default;

    /// <summary>Notes what is known of a subscription, for support.</summary>
    public virtual void LogSubscription(string id)
    {
    }

    /// <summary>Lets go of the outside store when the application ends.</summary>
    public virtual void FreeDomain()
    {
    }

    /// <summary>Begins to connect; the listener hears the outcome.</summary>
    protected abstract void OnInitialize();
}
