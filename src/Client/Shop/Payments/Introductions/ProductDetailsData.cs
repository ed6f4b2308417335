namespace Murvel.Client.Shop;

/// <summary>Answers once, on any thread, and with null if the billing service can't be reached.</summary>
public delegate void ProductDetailsQuery(IReadOnlyList<string> productIds, Action<IReadOnlyList<ProductDetailsData>?> onAnswer);

/// <summary>The numbers are the billing service's.</summary>
public enum RecurrenceMode
{
    InfiniteRecurring = 1,
    FiniteRecurring = 2,
    NonRecurring = 3,
}

/// <summary>What the billing service tells of a product.</summary>
/// <param name="OneTimePurchaseOffer">None for a subscription.</param>
public sealed record ProductDetailsData(
    string ProductId, IReadOnlyList<SubscriptionOfferDetailsData> SubscriptionOffers, OneTimePurchaseOfferDetailsData? OneTimePurchaseOffer = null);

public sealed record OneTimePurchaseOfferDetailsData(string FormattedPrice, string PriceCurrencyCode, long PriceAmountMicros);

public sealed record SubscriptionOfferDetailsData(IReadOnlyList<PricingPhaseData> PricingPhases);

/// <param name="BillingPeriod">As in ISO 8601.</param>
public sealed record PricingPhaseData(
    string FormattedPrice, int BillingCycleCount, string BillingPeriod, long PriceAmountMicros, string CurrencyCode, RecurrenceMode RecurrenceMode);
