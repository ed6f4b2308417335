/*
 * Checks the amounts a design can describe, from plain arithmetic to random draws. Generates
 * compares single results after expanding the short form, in which #5 stands for a fixed amount of
 * 5. The random kinds go through Draw, which takes 4000 values so that ends, averages and
 * deviations can be held to narrow limits.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Tests.Core;

public class AmountTests
{
    private const string Design = """
        {
          "amounts": { "seven": { "type": "single", "amount": 7 } },
          "randoms": { "test_stream": {} },
        }
        """;

    private readonly TestWorld _test = new(Design);

    /// <summary>
    /// Some rows are less plain than they look. With ignore_zero a later zero is skipped, so 5, 0,
    /// 3 give 3, but a zero in first place still wins. A lerp holds its value between 0 and
    /// max_value, and without a max_value it gives min_result. A weighted draw in which no entry
    /// passes gives 0.
    /// </summary>
    [Theory]
    [InlineData("""{ "type": "sum" }""", 0)]
    [InlineData("""{ "type": "sum", "amounts": [#1.5, #2] }""", 3.5)]
    [InlineData("""{ "type": "sub", "first": #2, "second": #5 }""", -3)]
    [InlineData("""{ "type": "mult", "first": #2, "second": { "type": "external", "amount_id": "seven" } }""", 14)]
    [InlineData("""{ "type": "min", "amounts": [#5, #0, #3] }""", 0)]
    [InlineData("""{ "type": "min", "ignore_zero": true, "amounts": [#5, #0, #3] }""", 3)]
    [InlineData("""{ "type": "min", "ignore_zero": true, "amounts": [#0, #3] }""", 0)]
    [InlineData("""{ "type": "max", "amounts": [#-5, #-2, #-3] }""", -2)]
    [InlineData("""{ "type": "critical", "requirement": { "type": "true" }, "regular": #1, "critical": #9 }""", 9)]
    [InlineData("""{ "type": "critical", "requirement": { "type": "false" }, "regular": #1, "critical": #9 }""", 1)]
    [InlineData("""{ "type": "lerp", "value": #5, "max_value": 10, "min_result": 100, "max_result": 200 }""", 150)]
    [InlineData("""{ "type": "lerp", "value": #-3, "max_value": 10, "min_result": 100, "max_result": 200 }""", 100)]
    [InlineData("""{ "type": "lerp", "value": #25, "max_value": 10, "min_result": 100, "max_result": 200 }""", 200)]
    [InlineData("""{ "type": "lerp", "value": #25, "min_result": 100, "max_result": 200 }""", 100)]
    [InlineData("""{ "type": "random_weight", "amounts": [{ "amount": 4, "weight": 1, "requirement": { "type": "false" } }] }""", 0)]
    [InlineData("""{ "type": "resource", "resource": "energy" }""", 100)]
    [InlineData("""{ "type": "static_resource", "resource": "energy" }""", 100)]
    [InlineData("""{ "type": "player_level" }""", 1)]
    [InlineData("""{ "type": "sub", "first": { "type": "ts_now" }, "second": { "type": "first_enter_elapsed_time" } }""", 90)]
    public void Generates(string json, double expected)
    {
        // Time passes after the world was made, so the last row finds 90 seconds since the first
        // entry.
        _test.Clock.Now += 90;
        Assert.Equal(expected, _test.Generate(RuleText.Expand(json)));
    }

    [Fact]
    public void ARangeIncludesBothEnds() => Assert.Equal([2, 3, 4], Draw("""{ "type": "range", "min": 2, "max": 4 }""").Distinct().Order());

    [Fact]
    public void AFloatRangeFillsItsRange()
    {
        var draws = Draw("""{ "type": "float_range", "min": 1, "max": 2 }""");
        // With 4000 even draws, the chance that none falls into the lowest or highest hundredth is
        // negligible.
        Assert.InRange(draws.Min(), 1, 1.01);
        Assert.InRange(draws.Max(), 1.99, 2);
    }

    [Fact]
    public void AWeightedDrawLeavesOutTheWeightOfAFailingEntry()
    {
        var draws = Draw("""
            { "type": "random_weight", "amounts": [
              { "amount": 1, "weight": 1 }, { "amount": 50, "weight": 96, "requirement": { "type": "false" } },
              { "amount": 0, "weight": 3 }] }
            """);
        // Weights 1 and 3 remain, so a 1 comes up in a quarter of the draws. Were the 96 still
        // part of the total, the average would be near 0.01 or far above 1.
        Assert.InRange(draws.Average(), 0.22, 0.28);
    }

    /// <summary>
    /// The weights 1, 2 and 1 reach shares of 0.25, 0.75 and 1. A roll equal to a share still
    /// belongs to that entry.
    /// </summary>
    [Theory]
    [InlineData(0.25f, 0)]
    [InlineData(0.26f, 1)]
    [InlineData(0.75f, 1)]
    [InlineData(0.76f, 2)]
    [InlineData(1f, 2)]
    public void TheFirstEntryWhoseShareReachesTheRollWins(float roll, int index)
    {
        var entries = ((RandomWeightAmount)_test.Rule<IAmount>("""
            { "type": "random_weight", "amounts": [{ "weight": 1 }, { "weight": 2 }, { "weight": 1 }] }
            """)).Amounts;
        Assert.Same(entries[index], WeightedEntry.Pick(entries, roll));
    }

    [Fact]
    public void ANormalDrawHasItsDeviationAndIsClampedByDefault()
    {
        var free = Draw("""{ "type": "gauss_distribution", "min": 10, "max": 20, "sigmas": 2, "clamp": false }""");
        Assert.InRange(free.Average(), 14.8, 15.2);
        // The range reaches 5 to either side of 15 and spans 2 sigmas, so the deviation is 2.5.
        Assert.InRange(Math.Sqrt(free.Average(value => (value - 15) * (value - 15))), 2.35, 2.65);
        var clamped = Draw("""{ "type": "gauss_distribution", "min": 10, "max": 20, "sigmas": 2 }""");
        // About one draw in twenty lies beyond two sigmas, so among 4000 both ends are hit
        // exactly.
        Assert.Equal((10, 20), (clamped.Min(), clamped.Max()));
    }

    [Fact]
    public void ANamedStreamGoesOnAfterAReload()
    {
        const string Json = """{ "type": "gauss_distribution", "min": 0, "max": 1, "sigmas": 3, "random_id": "test_stream" }""";
        var twin = new TestWorld(Design);
        // The twin is never reloaded and shows what an unbroken stream gives. If the reload lost
        // the stream's position, the second comparison would fail.
        Assert.Equal(twin.Generate(Json), _test.Generate(Json));
        _test.Reload();
        Assert.Equal(twin.Generate(Json), _test.Generate(Json));
    }

    private List<double> Draw(string json)
    {
        var amount = _test.Rule<IAmount>(json);
        return [.. Enumerable.Range(0, 4000).Select(_ => amount.Generate(_test.Player, _test.World))];
    }
}
