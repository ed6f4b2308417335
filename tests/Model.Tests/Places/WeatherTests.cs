/*
 * Tests the weather calendar and the difficulties that rise with each pass, on the small location
 * built by ProvingGround. Week and Difficulties are JSON fragments that Design inserts into it.
 * Time moves only by way of the test clock: a test sets Now and then calls Advance, so that the
 * world takes notice of the change.
 */
using static Murvel.Model.Tests.Places.ProvingGround;

namespace Murvel.Model.Tests.Places;

public class WeatherTests
{
    private const double Hour = 3600;
    /// <summary>
    /// Hour zero of the week; the clock's default start is therefore noon of that day.
    /// </summary>
    private const double Monday = TestClock.DefaultStart - 12 * Hour;

    private const string Week = """
        "weather": [
          { "weather_id": "thaw_clear", "time_of_day": 10 },
          { "weather_id": "thaw_drizzle", "day_of_week": 2 },
          { "weather_id": "thaw_fog", "day_of_week": 5 },
        ],
        """;

    private const string Difficulties = """ "difficulties": ["cave_shallow", "cave_deep", "cave_abyss"], """;

    /// <summary>
    /// Days count from zero, so the changes fall on hours 10, 48 and 120. At hour 130 the next one
    /// is hour 10 of the following week: 168 + 10 - 130 = 48. Hour 5 lies before the first change
    /// and still has the fog of the week before.
    /// </summary>
    [Theory]
    [InlineData(5, "thaw_fog", "thaw_clear", 5)]
    [InlineData(48, "thaw_drizzle", "thaw_fog", 72)]
    [InlineData(130, "thaw_fog", "thaw_clear", 48)]
    public void CalendarWrapsAroundTheWeek(int hour, string current, string next, int hoursLeft)
    {
        var schedule = TestContent.Load(Design(keys: Week)).LocationsHistories[Id].Locations[2].LocationWeather;
        var forecast = schedule.CalculateWeatherCalendar(Monday + hour * Hour);
        Assert.Equal((current, next), (forecast.Weather.Id, forecast.Next.Weather.Id));
        Assert.Equal(hoursLeft * Hour, forecast.SecondsToChange, 0.01);
    }

    /// <summary>
    /// At hour 48 the calendar says drizzle, which the generator knows as "rain". Below the
    /// tutorial level the default weather hides it.
    /// </summary>
    [Theory]
    [InlineData(0, "rain")]
    [InlineData(99, "clear")]
    public void ChangeReachesTheGeneratorOnceThePlayerIsPastTheTutorial(int untilLevel, string expected)
    {
        var test = Enter(Design(keys: Week, tables: $$""" "tutorial": { "default_weather_until_level": {{untilLevel}} }, """));
        test.Clock.Now = Monday + 48 * Hour;
        test.Advance(1);
        Assert.True(test.Location.GenConditions.Check("weather", expected, true));
    }

    [Fact]
    public void PassesRaiseTheDifficultyUntilThePeriodEnds()
    {
        var test = Enter(Design(keys: Week + Difficulties));
        var difficulties = test.World.LocationDifficulties;
        var firstWeather = test.Location.Weather.CurrentWeather;
        // Five passes over a list of three: the difficulty has to stop at the last one.
        for (var pass = 0; pass < 5; pass++)
            difficulties.IncreaseDifficultyPassage(test.Location.Description);

        test.Reload();
        Assert.Equal("cave_abyss", test.Location.CurrentDifficulty?.Id);
        Assert.True(test.Location.GenConditions.Check("depth", "3", true));

        // Read again from the world, since the reload came after the local variable was set. The
        // extra second steps past the end of the period.
        test.Clock.Now += test.World.LocationDifficulties.GetTimeToNextPeriod() + 1;
        test.Location.SetupDifficulty(populate: true);
        test.Advance(1);
        Assert.Equal("cave_shallow", test.Location.CurrentDifficulty?.Id);
        Assert.NotEqual(firstWeather, test.Location.Weather.CurrentWeather);
    }

    [Fact]
    public void PeriodOfZeroIsToldByTheCheckerAndSurvivedByTheGame()
    {
        var design = Design(keys: Difficulties, tables: """ "location_common": { "difficulties_refresh_period": 0 }, """);
        Assert.Contains(
            TestContent.Check(design), problem => problem.ToString().Contains("'ground' has difficulties", StringComparison.Ordinal));
        // With a period of zero the game must still start, at the first difficulty.
        Assert.Equal("cave_shallow", Enter(design).Location.CurrentDifficulty?.Id);
    }
}
