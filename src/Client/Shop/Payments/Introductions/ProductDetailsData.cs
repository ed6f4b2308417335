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
public sealed record ProductDetailsData(string ProductId, IReadOnlyList<SubscriptionOfferDetailsData> SubscriptionOffers);

public sealed record SubscriptionOfferDetailsData(IReadOnlyList<PricingPhaseData> PricingPhases);

public sealed record PricingPhaseData(string FormattedPrice, long PriceAmountMicros, RecurrenceMode RecurrenceMode);
