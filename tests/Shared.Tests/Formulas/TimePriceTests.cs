/*
 * Checks the price of skipping a wait, computed by a formula that design data selects with its
 * "type". The calculator reads the JSON once in its constructor, then Calculate turns seconds into
 * a state whose Amount is negative, as a cost, and whose Price is the same number made positive.
 */
using Murvel.Shared.Formulas;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Formulas;

public class TimePriceTests
{
    /// <summary>
    /// per_hour counts whole hours, so 7199 seconds cost one and 7200 two. linear gives 119 / 60 *
    /// -3 = -5.95, cut toward zero to -5, and costs nothing without "seconds". A discount above 1
    /// ends at 0 instead of paying the player. At 39600 seconds and a 0.2 discount, workbench2 and
    /// workbench3 differ by one, so they aren't interchangeable.
    /// </summary>
    [Theory]
    [InlineData("""{"type":"workbench"}""", 60, -3)]
    [InlineData("""{"type":"workbench"}""", 3600, -48)]
    [InlineData("""{"type":"workbench2"}""", 39600, -247)]
    [InlineData("""{"type":"workbench2"}""", 39601, -247)]
    [InlineData("""{"type":"workbench2"}""", 86400, -326)]
    [InlineData("""{"type":"workbench2","discount":0.2}""", 39600, -198)]
    [InlineData("""{"type":"workbench3","discount":0.2}""", 39600, -197)]
    [InlineData("""{"type":"workbench3","discount":1.5}""", 39600, 0)]
    [InlineData("""{"type":"per_hour","amount":-5}""", 7199, -5)]
    [InlineData("""{"type":"per_hour","amount":-5}""", 7200, -10)]
    [InlineData("""{"type":"linear","amount":-3,"seconds":60}""", 119, -5)]
    [InlineData("""{"type":"linear","amount":-3}""", 119, 0)]
    public void DesignDataPricesAWait(string json, ulong seconds, int amount)
    {
        var state = new TimePriceCalculator(JSONUtil.ReadJsonUnwrap(json)).Calculate(seconds);
        Assert.Equal((seconds, amount, -amount), (state.Seconds, state.Amount, state.Price));
    }

    /// <summary>
    /// The constructor already throws, so bad data shows on loading and not at the first price.
    /// </summary>
    [Fact]
    public void AnUnknownFormulaFails() =>
        Assert.Throws<NotImplementedException>(() => new TimePriceCalculator(JSONUtil.ReadJsonUnwrap("""{"type":"free"}""")));
}
