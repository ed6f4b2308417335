/*
 * Sits between an outside shop and whoever listens to the store. OnInitialize hands this object to
 * the shop as its listener; the shop's OnSetupSuccess starts the product fetch, and only fetched
 * products make the store initialized. Purchases leave through StartPurchase and come back as
 * OnPurchaseSuccess or OnPurchaseFailed, which look the product up and pass it to Listener. A paid
 * order stays in its product's Purchase until FinishPurchase clears it and tells the shop.
 */
using System.Text.Json;

namespace Murvel.Client.Shop;

/// <summary>The store over an outside shop: it keeps the products, and turns the shop's answers into a store's reports.</summary>
public sealed class PlatformStore(IBrkPurchasingStoreImpl shop, IReadOnlyList<string> transactions, IReadOnlyList<string> subscriptions)
    : BrkBaseStore, IBrkPurchasingStoreImplListener
{
    private bool _isInitialized;

    public override BrkStoreType StoreType => shop.StoreType;

    public override bool IsInitialized => _isInitialized;

    /// <summary>Its member "Payload" if it is JSON and has one, else all of it.</summary>
    public static string GetPayloadFromReceipt(string receipt)
    {
        try
        {
            using var json = JsonDocument.Parse(receipt);
            // The kind is checked first because TryGetProperty throws on a root that isn't an
            // object. A receipt {"Payload":"abc"} gives abc; "{}" has no such member and comes
            // back whole, as does one whose member is null or empty.
            return json.RootElement is { ValueKind: JsonValueKind.Object } root && root.TryGetProperty("Payload", out var member)
                && member.ToString() is { Length: > 0 } payload
                ? payload
                : receipt;
        }
        catch (JsonException)
        {
            return receipt;
        }
    }

    public override bool StartPurchase(StoreProductState request)
    {
        var id = request.ProductId;
        if (Find(id, nameof(StartPurchase)) is null)
        {
            // The report needs a product object, so an unknown id gets one made for it, which
            // isn't added to the products.
            var unknown = new BrkStoreProduct(id, BrkStoreProductType.Consumable);
            Listener?.OnPurchaseFailed(this, unknown, BrkStorePurchaseFailureReason.ProductUnavailable, "Product not found");
        }
        else
        {
            shop.StartPurchase(id);
        }

        // True in both branches: an unknown product is reported through the listener, not by the
        // result.
        return true;
    }

    public override void FinishPurchase(StoreProductState request)
    {
        if (GetProduct(request.ProductId) is { Purchase: { } purchase } product && purchase.OrderId == request.OrderId)
            product.Purchase = null; // Another order of the product may be open.
        // Told to the shop even if the product holds another order by now, so the older order is
        // finished too.
        shop.FinishPurchase(request.ProductId, request.OrderId);
    }

    public void OnSetupSuccess() => shop.FetchProducts(transactions, subscriptions);

    public void OnSetupFailed(string error)
    {
        _isInitialized = false;
        Listener?.OnInitializeFailed(this, error);
    }

    public void OnProductsFetched(IEnumerable<BrkStoreProduct> products)
    {
        foreach (var product in products)
            AddProduct(product);
        // Set before the report, so a listener that reads IsInitialized during the call gets true.
        _isInitialized = true;
        Listener?.OnInitializeCompleted(this);
    }

    public void OnPurchaseSuccess(string productId, string receipt, string transactionIdentifier)
    {
        if (Find(productId, nameof(OnPurchaseSuccess)) is not { } product)
            return;

        // Stored before the report, so the listener finds the purchase on the product. A second
        // success for the same product replaces the first, which is why FinishPurchase compares
        // order ids before it clears anything.
        product.Purchase = new BrkStorePurchase(transactionIdentifier, transactionIdentifier, receipt, GetPayloadFromReceipt(receipt));
        Listener?.OnPurchaseSucceeded(this, product);
    }

    public void OnPurchaseFailed(string productId, BrkStorePurchaseFailureReason reason, string error)
    {
        var product = Find(productId, nameof(OnPurchaseFailed)) ?? new BrkStoreProduct(productId, BrkStoreProductType.Consumable);
        Listener?.OnPurchaseFailed(this, product, reason, error);
    }

    protected override void OnInitialize()
    {
        BrkStoreLogger.LogTelemetry($"Initializing store: {StoreType}");
        shop.Initialize(this);
    }

    private BrkStoreProduct? Find(string id, string operation)
    {
        var product = GetProduct(id);
        if (product is null)
            BrkStoreLogger.LogError($"{operation} {id} not found in products list!");
        return product;
    }
}
