namespace Murvel.Client.Shop;

/// <summary>Talks to one outside shop. It offers a purchase again at every start until that is finished.</summary>
public interface IBrkPurchasingStoreImpl
{
    BrkStoreType StoreType { get; }

    void Initialize(IBrkPurchasingStoreImplListener listener);

    void FetchProducts(IReadOnlyList<string> transactions, IReadOnlyList<string> subscriptions);

    void StartPurchase(string id);

    void FinishPurchase(string id, string transactionId);
}

/// <summary>The answers of an outside shop.</summary>
public interface IBrkPurchasingStoreImplListener
{
    void OnSetupSuccess();

    void OnSetupFailed(string error);

    void OnProductsFetched(IEnumerable<BrkStoreProduct> products);

    void OnPurchaseSuccess(string productId, string receipt, string transactionIdentifier);

    void OnPurchaseFailed(string productId, BrkStorePurchaseFailureReason reason, string error);
}
