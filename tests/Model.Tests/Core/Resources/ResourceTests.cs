/*
 * Checks how resources change with time: recovery in whole periods up to a maximum, expiry after a
 * period without change, and the removal of saved resources that are no longer defined. Time moves
 * only when a test advances the clock. Most tests then simply read Amount, which brings the
 * resource up to date; one compares a long absence with an update every second.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Core;

public class ResourceTests
{
    private const string Design = """
        {
          "resources": {
            "breath": { "type": "recovery_resource", "time_recovery": 60, "max_amount": 10 },
            "visits": { "type": "expiring_resource", "period": 3600 },
          },
        }
        """;

    private readonly TestWorld _test = new(Design);

    private RecoveryResource Breath => _test.Player.Resources.Get<RecoveryResource>("breath")!;

    [Fact]
    public void RecoveryKeepsThePartOfAPeriodThatHasPassed()
    {
        // From 7, 150 seconds give two units and leave 30 seconds towards the next, so Ts stands
        // at start + 120 and the tenth unit is 30 seconds away.
        var start = _test.Clock.Now;
        Breath.Amount -= 3;
        List<(double, double)> changes = [];
        _test.Player.Resources.Changed += (_, from, to) => changes.Add((from, to));
        _test.Clock.Now += 150;
        Assert.Equal((9, start + 120), (Breath.Amount, Breath.Ts));
        Assert.Equal((9, 10), (Breath.AmountAfterTime(29), Breath.AmountAfterTime(30)));
        // A target above the maximum is answered with the time of the maximum, and one already
        // reached with the current time.
        Assert.Equal((start + 180, start + 150), (Breath.TsAtAmount(20), Breath.TsAtAmount(5)));
        _test.Clock.Now += 1000;
        // The second read must not report a change again.
        Assert.Equal((10, 10), (Breath.Amount, Breath.Amount));
        Assert.Equal([(7, 9), (9, 10)], changes);
    }

    [Fact]
    public void TimeSpentFullDoesNotCount()
    {
        // An amount may exceed the maximum. The 1000 seconds spent there are not saved up: the
        // next unit takes a full 60 seconds from the drop to 5.
        Breath.Amount += 2;
        _test.Clock.Now += 1000;
        Assert.Equal(12, Breath.Amount);
        Breath.Amount = 5;
        _test.Clock.Now += 59;
        Assert.Equal(5, Breath.Amount);
        _test.Clock.Now++;
        Assert.Equal(6, Breath.Amount);
    }

    [Theory]
    [InlineData(100)]
    [InlineData(5000)] // A debt, so that the maximum hides no difference.
    public void EnergyAfterAGapOfThreeHoursEqualsThatAfterAnUpdateEachSecond(int spent)
    {
        TestWorld away = new(), playing = new();
        away.Player.Energy.Amount -= spent;
        playing.Player.Energy.Amount -= spent;
        away.Reload(secondsAway: 10_800);
        var units = 0;
        // Subscribed after the spending, so only recovered units are counted.
        playing.Player.Energy.AmountChanged += (_, _, _) => units++;
        for (var second = 0; second < 10_800; second++)
        {
            playing.Clock.Now++;
            playing.Player.Update();
        }

        // Energy gains one unit in six seconds, so 10,800 seconds give at most 1800, each with an
        // event of its own.
        Assert.Equal(Math.Min(spent, 1800), units);
        Assert.Equal(away.Player.Energy.Amount, playing.Player.Energy.Amount);
    }

    [Fact]
    public void AnExpiringAmountLastsOnePeriodAfterItsLastChange()
    {
        var visits = _test.Player.Resources["visits"];
        visits.Amount++;
        _test.Clock.Now += 3000;
        // This change restarts the period for the whole amount, so the first visit outlives its
        // own 3600 seconds.
        visits.Amount++;
        _test.Clock.Now += 3599;
        Assert.Equal(2, visits.Amount);
        _test.Clock.Now++;
        Assert.Equal(0, visits.Amount);
    }

    [Fact]
    public void ASavedResourceThatTheGameNoLongerHasIsDropped()
    {
        // Neither the design above nor the game's own data defines this id, so loading must drop
        // it from the profile too.
        _test.Profile.Player.Resources["retired"] = new StaticResourceData { Amount = 4 };
        _test.Reload();
        Assert.DoesNotContain("retired", _test.Profile.Player.Resources);
        Assert.Null(_test.Player.Resources.Get<Resource>("retired"));
    }
}
