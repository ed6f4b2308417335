namespace Murvel.Client.Shop;

/// <summary>
/// A shop that takes no money, for developers and tests. Only a server that was started for it accepts its orders. Give the same one to
/// the next start of the game, and it offers what is unfinished again, as a real one would.
/// </summary>
public sealed class TestStoreImpl : IBrkPurchasingStoreImpl
{
    private IBrkPurchasingStoreImplListener? _listener;

    public BrkStoreType StoreType => BrkStoreType.Editor;

    /// <summary>The products of the orders that are paid and not finished, by order id.</summary>
    public Dictionary<string, string> OpenOrders { get; } = [];

    /// <summary>While it is set, every purchase fails for this reason.</summary>
    public BrkStorePurchaseFailureReason? Failure { get; set; }

    public void Initialize(IBrkPurchasingStoreImplListener listener) => (_listener = listener).OnSetupSuccess();

    public void FetchProducts(IReadOnlyList<string> transactions, IReadOnlyList<string> subscriptions)
    {
        _listener?.OnProductsFetched(
        [
            .. transactions.Select(id => Offer(id, BrkStoreProductType.Consumable)),
            .. subscriptions.Select(id => Offer(id, BrkStoreProductType.Subscription)),
        ]);
        foreach (var order in OpenOrders.Keys.ToList())
            Report(order);
    }

    public void StartPurchase(string id)
    {
        if (Failure is { } reason)
        {
            _listener?.OnPurchaseFailed(id, reason, "The test store is set to fail.");
            return;
        }

        var order = Guid.NewGuid().ToString("N");
        OpenOrders[order] = id;
        Report(order);
    }

    public void FinishPurchase(string id, string transactionId) => OpenOrders.Remove(transactionId);

    private static BrkStoreProduct Offer(string id, BrkStoreProductType type)
    {
        var product = new BrkStoreProduct(id, type);
        product.SetPriceInfo("$1.99", "USD", 1.99m);
        return product;
    }

    private void Report(string order) => _listener?.OnPurchaseSuccess(OpenOrders[order], "{}", order);
}
