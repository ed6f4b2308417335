using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>One purchase on its way from the store to the game's server and back.</summary>
/// <param name="callback">Null for a purchase that nobody waits for, such as one left over from an earlier run.</param>
public sealed class StoreProductState(BrkBaseStore store, string productId, Action<BuyItemResult>? callback)
{
    public BrkBaseStore Store { get; } = store;

    public string ProductId { get; } = productId;

    public Action<BuyItemResult>? Callback { get; } = callback;

    public ShopV2AnalyticsContext? AnalyticsContext { get; set; }

    /// <summary>Null until the store has reported the purchase.</summary>
    public BrkStoreProduct? PurchasingProduct { get; internal set; }

    public string OrderId { get; internal set; } = string.Empty;

    /// <summary>The store's own name of the purchase. A product may have two that aren't finished.</summary>
    public string TransactionId { get; internal set; } = string.Empty;

    public string Payload { get; internal set; } = string.Empty;

    /// <summary>It will be paid outside the game.</summary>
    public bool IsGooglePurchasedProductDeferred { get; internal set; }

    /// <inheritdoc cref="BrkStorePurchase.GooglePurchaseState"/>
    public string? GooglePurchaseState { get; internal set; }

    /// <summary>The server is asked about it, so it stands for no other order of the product any more.</summary>
    public bool IsSent { get; internal set; }

    /// <summary>The subscription that this one replaces.</summary>
    public string? SubscriptionUpgradeFromProductId { get; set; }

    public bool IsSubscriptionUpgrade => SubscriptionUpgradeFromProductId is not null;
}
