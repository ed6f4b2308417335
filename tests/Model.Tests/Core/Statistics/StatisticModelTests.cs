/*
 * Tests the counters that sum up analytic events over a moving window of time, and the bar sets
 * beneath them. The first tests send events or keys to the world's StatisticModel, move the test
 * clock and read a counter through TotalAfter. The later ones open a TimePeriodBarSetModel
 * directly on a data object, which plays the part of the save when a second model is opened on it.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Tests.Core;

public class StatisticModelTests
{
    private const double Hour = 3600;

    /// <summary>
    /// The value is price times count with its sign turned, so 2.5 and 4 give -10. Both filters
    /// have to pass: the item needs only to contain "wood", but the place must be exactly "home".
    /// </summary>
    private const string Design = """
        {
          "analytic_counters": {
            "wood_lost": {
              "barset_id": "last_day",
              "event_value_watchers": { "loss": {
                "value": "price", "event_names": ["theft"], "value_getter": { "type": "as_is", "minus": true, "count": "count" },
                "filters": [{ "field": "item", "filter_like": ["wood"] }, { "field": "place", "filter_equal": ["home"] }],
              } },
            },
          },
        }
        """;

    private readonly TestWorld _test = new(Design);

    private StatisticModel Statistic => _test.World.Statistic;

    /// <summary>
    /// The 3 is counted at hour 0 and the 4 at hour 1. At hour 23 both are in the window, at hour
    /// 24 only the 4, and at hour 25 neither. The elements are evaluated from left to right, and
    /// each call moves the clock on. The spent 100 belongs to another counter.
    /// </summary>
    [Fact]
    public void ValuesFallOutOfTheWindowHourByHour()
    {
        Statistic.OnAnalyticEvent("resources_gained", new Dictionary<string, string> { ["count"] = "3" });
        _test.Reload(Hour);
        Statistic.OnAnalyticEvent("resources_gained", new Dictionary<string, string> { ["count"] = "4" });
        Statistic.OnAnalyticEvent("resources_spend", new Dictionary<string, string> { ["count"] = "100" });
        Assert.Equal([7, 4, 0],
            [TotalAfter(22, "items_gained_last_day"), TotalAfter(1, "items_gained_last_day"), TotalAfter(1, "items_gained_last_day")]);
        Assert.Equal(7, TotalAfter(0, "items_gained_last_week"));
    }

    /// <summary>
    /// "hardwood" passes the like filter, while "homestead" fails the equal one. A field that is
    /// missing fails its filter, and a price or count that is missing or no number makes the event
    /// worth 0.
    /// </summary>
    [Theory]
    [InlineData("item=hardwood place=home price=2.5 count=4", -10)]
    [InlineData("item=stone place=home price=2.5 count=4", 0)]
    [InlineData("item=wood place=homestead price=2.5 count=4", 0)]
    [InlineData("item=wood price=2.5 count=4", 0)]
    [InlineData("item=wood place=home count=4", 0)]
    [InlineData("item=wood place=home price=much count=4", 0)]
    [InlineData("item=wood place=home price=2.5", 0)]
    public void AnEventCountsWhenItPassesAllFilters(string fields, double total)
    {
        Statistic.OnAnalyticEvent(
            "theft", fields.Split(' ').Select(field => field.Split('=')).ToDictionary(field => field[0], field => field[1]));
        Assert.Equal(total, TotalAfter(0, "wood_lost"));
    }

    [Fact]
    public void AKeyCountsOnceInAllBars()
    {
        var counter = _test.References.AnalyticCounters["map_events_last_week"];
        // The keys come 20 hours apart and so fall into different bars, yet "storm" counts once:
        // two different keys make 2.
        foreach (var key in new[] { "storm", "storm", "trader", "storm" })
        {
            Statistic.AddCounterKey(counter, key);
            _test.Clock.Now += 20 * Hour;
        }

        Assert.Equal(2, TotalAfter(0, counter.Id));
    }

    /// <summary>
    /// The bars hold 1 to 5, one for each hour. Eight hours keep them all, 15, and three hours keep
    /// the newest, 3 + 4 + 5 = 12. The other two descriptions change the length of a bar and allow
    /// the history to be lost.
    /// </summary>
    [Theory]
    [InlineData("""{ "preset": "hourly", "hours": 8 }""", 15)]
    [InlineData("""{ "preset": "hourly", "hours": 3 }""", 12)]
    [InlineData("""{ "preset": "daily", "days": 2, "lost_history_on_translate": true }""", 0)]
    [InlineData("""{ "bar_count": 5, "period_range": 300, "lost_history_on_translate": true }""", 0)]
    public void SavedBarsAreFittedToAChangedDescriptionAndGoOn(string changed, double kept)
    {
        // The start is a full hour, and each step below is one hour, so every value gets a bar of
        // its own.
        var (data, now) = (new TimePeriodBarSetData(), 1_800_000_000);
        var bars = Open("""{ "preset": "hourly", "hours": 5 }""", data);
        for (var value = 1; value <= 5; value++)
        {
            bars.UpdateBars(now += 3600);
            bars.AddValue(value);
        }

        // No time passes between the two models, so whatever is missing from the sum was dropped
        // by the new description. The 100 shows that the bars still take values.
        bars = Open(changed, data);
        bars.UpdateBars(now);
        bars.AddValue(100);
        Assert.Equal(kept + 100, bars.GetValueSum());
    }

    [Fact]
    public void BarsRefuseWhatWouldFalsifyThem()
    {
        var data = new TimePeriodBarSetData();
        var bars = Open("""{ "preset": "hourly", "hours": 5 }""", data);
        bars.UpdateBars(7200);
        // Even one second backwards is refused.
        Assert.Throws<InvalidOperationException>(() => bars.UpdateBars(7199));
        // Hourly bars can't be turned into daily ones unless the description permits the loss of
        // history.
        Assert.Throws<NotImplementedException>(() => Open("""{ "preset": "daily", "days": 5 }""", data));
    }

    [Fact]
    public void CompactBarsMergeTheirKeys()
    {
        var data = new TimePeriodBarSetData();
        var bars = Open("""{ "bar_count": 2, "update_sequential": true, "use_compact_serialization": true }""", data);
        bars.AddCounter("a", 1);
        bars.SetNextPeriod();
        bars.AddCounter("b", 2);
        // Compact bars keep only a number each, so asking for "a" also gives what was counted for
        // "b": 1 + 2.
        Assert.Equal(3, bars.GetCounterSum("a"));
        Assert.Equal([1, 2], data.BarsCompact);
    }

    private static TimePeriodBarSetModel Open(string json, TimePeriodBarSetData data) =>
        new(new TimePeriodBarSetDescription("bars", JSONUtil.ReadJsonUnwrap(json)), data);

    /// <summary>
    /// Moves the shared clock for good, so the hours of successive calls add up. The bar sets have
    /// to be updated before the reading, or bars that have left the window would still count.
    /// </summary>
    private double TotalAfter(int hours, string counter)
    {
        _test.Clock.Now += hours * Hour;
        Statistic.UpdateBarSets();
        return Statistic.GetBarSetValueFromAnalyticCounter(_test.References.AnalyticCounters[counter]);
    }
}
