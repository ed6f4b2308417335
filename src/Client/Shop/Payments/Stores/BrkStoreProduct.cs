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
        + $"LocalizedPrice={LocalizedPrice} OrderId={Purchase?.OrderId} Receipt={(HasReceipt ? "Yes" : "No")}";
}

/// <summary>What a store tells of a purchase.</summary>
/// <param name="Payload">The part of the receipt that the game's server verifies.</param>
public sealed record BrkStorePurchase(string OrderId, string TransactionId, string Receipt, string Payload);
