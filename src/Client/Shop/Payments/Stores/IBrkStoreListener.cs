namespace Murvel.Client.Shop;

/// <summary>Hears what a store reports, on whichever thread the store answers.</summary>
public interface IBrkStoreListener
{
    void OnInitializeCompleted(BrkBaseStore store);

    void OnInitializeFailed(BrkBaseStore store, string errorMessage);

    void OnPurchaseSucceeded(BrkBaseStore store, BrkStoreProduct product);

    void OnPurchaseFailed(BrkBaseStore store, BrkStoreProduct product, BrkStorePurchaseFailureReason reason, string errorMessage);

    void OnPurchaseDeferred(BrkBaseStore store, BrkStoreProduct product);
}
