namespace Murvel.Client.Shop;

public enum BrkStoreProductType
{
    Consumable,
    NonConsumable,
    Subscription,
}

/// <summary>One product of a store: its price, and its purchase while that is unfinished.</summary>
public sealed class BrkStoreProduct(string id, BrkStoreProductType type)
{
    public string Id { get; } = id;

    public BrkStoreProductType Type { get; } = type;

    public string LocalizedPriceString { get; private set; } = string.Empty;

    public string IsoCurrencyCode { get; private set; } = string.Empty;

    public decimal LocalizedPrice { get; private set; }

    public BrkStorePurchase? Purchase { get; set; }

    public bool HasReceipt => Purchase is { Receipt.Length: > 0 };

    public void SetPriceInfo(string localizedPriceString, string isoCurrencyCode, decimal localizedPrice) =>
        (LocalizedPriceString, IsoCurrencyCode, LocalizedPrice) = (localizedPriceString, isoCurrencyCode, localizedPrice);

    /// <summary>For logs, so without anything that proves the purchase.</summary>
    public override string ToString() =>
        $"BrkStoreProduct: Id={Id} Type={Type} LocalizedPriceString={LocalizedPriceString} IsoCurrencyCode={IsoCurrencyCode} "
        + $"LocalizedPrice={LocalizedPrice} OrderId={Purchase?.OrderId} Receipt={(HasReceipt ? "Yes" : "No")} "
        + $"IsGooglePurchasedProductDeferred={Purchase?.IsGooglePurchasedProductDeferred} GooglePurchaseState={Purchase?.GooglePurchaseState} "
        + $"GooglePurchaseToken={(string.IsNullOrEmpty(Purchase?.GooglePurchaseToken) ? "None" : "Yes")}";
}

/// <summary>What a store tells of a purchase.</summary>
/// <param name="TransactionId">Some stores take for it what proves the purchase, so it stays out of logs.</param>
/// <param name="Payload">The part of the receipt that the game's server verifies.</param>
public sealed record BrkStorePurchase(string OrderId, string TransactionId, string Receipt, string Payload)
{
    /// <summary>The <see cref="GooglePurchaseState"/> of what isn't paid yet.</summary>
    public const string UnpaidState = "4";

    /// <summary>The purchase that a renewed or restored one began with, where the store tells it.</summary>
    public string? AppleOriginalTransactionID { get; init; }

    /// <summary>The App Store gives back what was bought before.</summary>
    public bool AppleProductIsRestored { get; init; }

    /// <summary>It will be paid outside the game.</summary>
    public bool IsGooglePurchasedProductDeferred { get; init; }

    /// <summary>That store's number for how far it is; none where it has none.</summary>
    public string? GooglePurchaseState { get; init; }

    public string GooglePurchaseToken { get; init; } = string.Empty;
}
