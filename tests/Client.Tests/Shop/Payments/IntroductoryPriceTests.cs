/*
 * Tests how introductory prices are read from the data of two mobile stores: from JSON for Apple,
 * and from pricing phases for Google, there also through the collector that wraps the platform.
 */
using Murvel.Client.Shop;

namespace Murvel.Client.Tests.Shop;

public sealed class IntroductoryPriceTests
{
    /// <summary>
    /// The rows cover a decimal comma, a number in place of a string with a currency that has no
    /// sign, an empty price, and broken JSON. The last two must give an empty text and no
    /// exception.
    /// </summary>
    [Theory]
    [InlineData("""{"introductoryPrice":"0,99","introductoryPriceLocale":"USD"}""", "0.99 $")]
    [InlineData("""{"introductoryPrice":2.5,"introductoryPriceLocale":"XXQ"}""", "2.5 XXQ")]
    [InlineData("""{"introductoryPrice":""}""", "")]
    [InlineData("{broken", "")]
    public void AnEntryOfTheStoreIsReadOrPassedOver(string json, string expected)
    {
        var platform = new AppleSubscriptionInfoCollectorImpl(new Dictionary<string, string> { ["vip"] = json });
        // "other" has no entry, and the collector must still count as cached.
        platform.CollectOffers(["vip", "other"]);

        Assert.True(platform.IsCached);
        Assert.Equal(expected.Length > 0, platform.TryGetSubscriptionIntroductoryPrice("vip", out _, out var text));
        Assert.Equal(expected, text);
    }

    [Fact]
    public void OnlyAPhaseThatEndsIsIntroductory()
    {
        using var play = PlaySession.AtHome();
        var regular = new PricingPhaseData("$4.99", 0, "P1M", 4_990_000, "USD", RecurrenceMode.InfiniteRecurring);
        var cheap = new PricingPhaseData("$0.99", 1, "P1M", 990_000, "USD", RecurrenceMode.FiniteRecurring);
        // The query is answered at once, so no waiting is needed below. The second offer of "vip"
        // has a phase that ends, and "plain" has only the endless one.
        var platform = new GoogleSubscriptionInfoCollectorImpl(
            play.Game, (_, answer) => answer([new("vip", [new([regular]), new([cheap, regular])]), new("plain", [new([regular])])]));
        var collector = new SubscriptionInfoCollector(platform);
        var completions = 0;
        collector.OnSubscriptionsCached += () => completions++;

        platform.CollectOffers(["vip", "plain"]);
        collector.CollectOffers(["vip"]);

        // One for each CollectOffers, although "vip" was already collected the first time.
        Assert.Equal(2, completions);
        Assert.True(collector.TryGetSubscriptionIntroductoryPrice("vip", out var price, out var text));
        // The price comes from 990,000 millionths of a dollar.
        Assert.Equal((0.99m, "$0.99"), (price, text));
        Assert.False(collector.TryGetSubscriptionIntroductoryPrice("plain", out _, out _));
    }
}
