/*
 * Tests the clock that runs on by frames and is corrected by the server's time, and the helpers
 * that count days and weeks. Update adds the length of a frame, Sync brings the server's time, and
 * UpdateOfflineStatus marks a pause, after which the clock stays offline until it has seen both a
 * frame and a sync.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Tests.Core;

public class TsNowTests
{
    [Fact]
    public void WaitsForTheServerWhenItIsTooFarAhead()
    {
        // The clock may lead the server by a little over 10 seconds: it gets to 1011 and the last
        // frame adds nothing. A sync to 900 doesn't turn it back. After one to 1005 the lead is 6,
        // and it runs again.
        var clock = new TsNow(1000, maxAberration: 10);
        clock.Update(10);
        clock.Update(1);
        clock.Update(1);
        Assert.Equal(1011, clock.Now);

        clock.Sync(900);
        Assert.Equal(1011, clock.Now);
        clock.Sync(1005);
        clock.Update(1);
        Assert.Equal(1012, clock.Now);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void GoesOnAfterAPauseWithTheServersTimeAndWithoutTheLongFrame(bool frameFirst)
    {
        var clock = new TsNow(1000, 600);
        clock.UpdateOfflineStatus(applicationPause: true, applicationFocus: true);
        clock.Update(5);
        clock.UpdateOfflineStatus(applicationPause: false, applicationFocus: true);
        Assert.True(clock.IsOffline);

        // The first frame after a pause is as long as the pause. The result is 4600 in either
        // order, so its 3600 seconds aren't added on top of the server's time.
        var steps = new Action[] { () => clock.Update(3600), () => clock.Sync(4600) };
        steps[frameFirst ? 0 : 1]();
        Assert.True(clock.IsOffline);
        steps[frameFirst ? 1 : 0]();
        Assert.Equal((false, 4600), (clock.IsOffline, clock.Now));
    }

    [Fact]
    public void StaysOfflineWhileEitherPausedOrUnfocused()
    {
        var clock = new TsNow(1000, 600);
        clock.UpdateOfflineStatus(true, true);
        clock.UpdateOfflineStatus(true, false);
        // The focus is back but the pause goes on, so the frame and the sync that follow don't end
        // the offline state.
        clock.UpdateOfflineStatus(true, true);
        clock.Update(1);
        clock.Sync(1001);
        Assert.True(clock.IsOffline);
    }

    [Fact]
    public void CountsDaysFromAnyHour()
    {
        const double midnight = 1_700_006_400; // 2023-11-15 00:00 UTC.
        // The two moments are 2 seconds apart, with midnight between them. A shift of 3600 seconds
        // moves the day's border away from them, and no day is counted.
        Assert.Equal(1, TsNow.GetDaysSinceUtc(midnight + 1, midnight - 1, 0));
        Assert.Equal(0, TsNow.GetDaysSinceUtc(midnight + 1, midnight - 1, 3600));
        Assert.Equal(2, TsNow.GetTimeSinceUtc(midnight + 1, midnight - 1, 3600));
        Assert.InRange(TsNow.GetTimeToNextDailyUpdate(midnight, midnight, 0), 1, 86400);
        // The next daily update is long past, and the time left doesn't go below 0.
        Assert.Equal(0, TsNow.GetTimeToNextDailyUpdate(midnight + 200_000, midnight, 0));
    }

    [Fact]
    public void CountsWeeksFromMonday()
    {
        // Days count from Monday as 0, and time 0 was a Thursday. 345600 seconds are four days,
        // which leads to the first Monday.
        Assert.Equal(3, WeekTime.GetDayOfWeek(0));
        Assert.Equal(0, WeekTime.GetTimeOfWeek(345600));
        Assert.Equal(1.5, WeekTime.GetHourOfWeek(345600 + 5400), 9);
        // A period begins exactly on its border: the second before belongs to the previous one.
        // With a shift of 3600 the border lies an hour later.
        Assert.Equal(WeekTime.PeriodNumber(86400 * 9 - 1, 86400, 0) + 1, WeekTime.PeriodNumber(86400 * 9, 86400, 0));
        Assert.Equal(WeekTime.PeriodNumber(86400 * 9, 86400, 3600) + 1, WeekTime.PeriodNumber((86400 * 9) + 3600, 86400, 3600, out var rest));
        Assert.Equal(0, rest);
        Assert.Equal(86400 * 9, WeekTime.PeriodTime(WeekTime.PeriodNumber(86400 * 9 + 77, 86400, 0), 86400, 0));
    }
}
