/*
 * Turns the JSON texts from the store into introductory prices. CollectOffers looks up each
 * subscription's text, lets Read take it apart and puts what could be read into the inherited
 * Prices. The news goes out before CollectOffers returns, so listeners have to subscribe first.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Reads the prices that the store has handed over with its products.</summary>
/// <param name="introductoryPrices">A JSON text for each product id.</param>
public sealed class AppleSubscriptionInfoCollectorImpl(IReadOnlyDictionary<string, string>? introductoryPrices)
    : PlatformSubscriptionInfoCollectorImpl
{
    public override bool IsSupported() => introductoryPrices is not null;

    public override void CollectOffers(IReadOnlyList<string> subscriptions)
    {
        foreach (var id in subscriptions)
        {
            if (introductoryPrices?.GetValueOrDefault(id) is { } json && Read(json) is { } price)
                Prices[id] = price;
        }

        // Raised even if no price was found, because the store waits for it.
        RaiseOnSubscriptionsCached();
    }

    private static (decimal Amount, string Text)? Read(string json)
    {
        try
        {
            if (JsonNode.Parse(json) is not JsonObject entry)
                return null;
            // With the invariant culture a comma groups digits: "4,99" would become 499, but as
            // "4.99" it is read right. Without the entry digits is null, which TryParse refuses.
            var digits = entry["introductoryPrice"]?.ToString().Replace(',', '.');
            if (!decimal.TryParse(digits, NumberStyles.Any, CultureInfo.InvariantCulture, out var amount))
                return null;
            var code = entry["introductoryPriceLocale"]?.ToString() ?? string.Empty;
            return (amount, $"{amount} {(CurrencyTools.TryGetCurrencySymbol(code, out var symbol) ? symbol : code)}");
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
