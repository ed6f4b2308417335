/*
 * Fetches product details and keeps the price of each introductory phase. CollectOffers sends the
 * query, whose answer may come on any thread, so Keep is dispatched to the main thread before it
 * touches Prices. An empty list skips the query.
 */
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Shared.Network;

namespace Murvel.Client.Shop;

/// <summary>Asks the billing service for the subscriptions' offers. The first phase that ends by itself is the introductory one.</summary>
public sealed class GoogleSubscriptionInfoCollectorImpl(GameManager manager, ProductDetailsQuery query) : PlatformSubscriptionInfoCollectorImpl
{
    private const decimal MicrosPerUnit = 1_000_000;

    public override bool IsSupported() => manager.Settings.Platform == SocialPlatform.Android && manager.Settings.ConfiguredSocialType == TypeSocial.GPGS;

    public override void CollectOffers(IReadOnlyList<string> subscriptions)
    {
        // Nothing to ask for still counts as collected, since the store waits for the news.
        if (subscriptions.Count == 0)
            RaiseOnSubscriptionsCached();
        else
            query(subscriptions, details => manager.DispatchToMainThreadIfNeeded(() => Keep(details ?? [])));
    }

    private void Keep(IReadOnlyList<ProductDetailsData> products)
    {
        foreach (var product in products)
        {
            var phases = product.SubscriptionOffers.SelectMany(offer => offer.PricingPhases);
            // The offers' phases are searched in their order, as one list. A price of 990000
            // micros is kept as 0.99. A product without such a phase loses any price kept earlier.
            if (phases.FirstOrDefault(phase => phase.RecurrenceMode == RecurrenceMode.FiniteRecurring) is { } first)
                Prices[product.ProductId] = (first.PriceAmountMicros / MicrosPerUnit, first.FormattedPrice);
            else
                Prices.Remove(product.ProductId);
        }

        RaiseOnSubscriptionsCached();
    }
}
