/*
 * Tests the clock of the game's day, in which 3600 seconds make 24 hours and one hour takes 150
 * seconds. The model writes its time to the player data and derives the hour, the visible state
 * and the logical phase from it.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Tests.Core;

public class DayNightTimeModelTests
{
    private readonly PlayerData _player = new();
    private readonly DayNightTimeModel _day;

    public DayNightTimeModelTests()
    {
        _day = new DayNightTimeModel(_player, new DayNightTimeDescription(JSONUtil.ReadJsonUnwrap("""
            {
              "initial_time": 6, "fixed_time_until_level": 2,
              "view_states": { "a": { "flag": "morning", "since_logical": 5 }, "b": { "flag": "night", "since_logical": 21 } },
              "logic_states": { "day": { "since_logical": 6 }, "night": { "since_logical": 20 } }
            }
            """)));
        // The time is fixed below level 2, so this lets it run in all tests but the one that goes
        // back to level 1.
        _day.SetLevel(2);
    }

    [Fact]
    public void BeginsInTheMorning()
    {
        // Six o'clock is 6 * 150 seconds.
        Assert.Equal(900, _player.DayNightTime!.Time);
        Assert.Equal((6, DayNightState.Morning, "day"), (_day.CurrentTime, _day.CurrentState, _day.CurrentLogicState!.Id));
    }

    [Fact]
    public void TurnsToNightAndBackAndTellsOnce()
    {
        var (phases, hours) = (new List<string>(), 0);
        _day.CurrentLogicStateChanged += phase => phases.Add(phase.Id);
        _day.HourChanged += () => hours++;
        // 72 steps of 50 seconds are one whole day, from 6 to 6, so each phase begins once.
        for (var second = 0; second < 3600; second += 50)
            _day.AddTime(50);
        Assert.Equal(["night", "day"], phases);
        Assert.Equal(24, hours);
        // 300 seconds are two hours, and two hours before 6 it was 4.
        Assert.Equal(4, _day.CalculateHistoricalTime24(300), 3f);
    }

    [Fact]
    public void StandsStillForBeginners()
    {
        _day.SetLevel(1);
        _day.AddTime(1000);
        Assert.Equal(6, _day.CurrentTime);
    }

    /// <summary>
    /// The night runs from 20 to 6: at 20 it has 10 hours left, across midnight, and at 3 it has 3.
    /// </summary>
    [Theory]
    [InlineData(3, "night", 3)]
    [InlineData(20, "night", 10)]
    [InlineData(8, "day", 12)]
    public void KnowsWhenAPhaseEnds(float hour, string phase, float hoursLeft)
    {
        _day.SetCustomTime(hour);
        Assert.Equal(phase, _day.CurrentLogicState!.Id);
        Assert.Equal(hoursLeft * 150, _day.Description.CalculatePredictionTimeToEndCurrentState(_day.CurrentLogicState, hour), 2f);
    }
}
