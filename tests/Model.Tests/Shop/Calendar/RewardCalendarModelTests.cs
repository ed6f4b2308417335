/*
 * Drives the reward calendar through a test world whose clock the tests move by hand. Claims go
 * through ClaimCurrentDay, and the tests then read day states, granted days or analytics to see
 * what the claim did. Calendar days turn at a reset hour, so a test has to pass the reset before
 * it can expect a new day.
 */
using Murvel.Model.Shop;
using Murvel.Model.Support;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Tests.Shop;

public class RewardCalendarModelTests
{
    private const double Day = 86400;

    private readonly TestWorld _test = TestWorld.EmptyHanded();

    private RewardCalendarModel Calendar => _test.Player.RewardCalendar;

    [Fact]
    public void OneDayCanBeClaimedUntilTheResetHour()
    {
        var claim = Calendar.ClaimCurrentDay("test")!;
        var reward = Assert.Single(claim.Rewards);
        Assert.Equal((1, reward.StackAmount), (claim.Day, _test.Player.ShopInbox.GetStackAmount(reward.Stack!.Id)));
        Assert.Equal(4, Calendar.GetNextResetTs().AsDateTime().Hour);
        // Stops one second short of the reset, where a second claim must still give null; the
        // single tick below then reaches it exactly and readies day 2 without a reload.
        _test.Reload(Calendar.GetNextResetTs() - _test.Clock.Now - 1);
        Assert.Null(Calendar.ClaimCurrentDay("test"));
        _test.Clock.Now++;
        Assert.Equal(
            [RewardCalendarDayState.Received, RewardCalendarDayState.ReadyToClaim, RewardCalendarDayState.Upcoming],
            Calendar.Days.Take(3).Select(day => day.GetCommonState()));
    }

    /// <summary>
    /// Three days are claimed without VIP first. If VIP comes the same day, the claim returns day 3
    /// again and pays only the VIP rewards of days 1 to 3. A day later it claims day 4, whose two
    /// lines come first, and then the three that waited.
    /// </summary>
    [Theory]
    [InlineData(0, 3, new[] { 1, 2, 3 })]
    [InlineData(1, 4, new[] { 4, 4, 1, 2, 3 })]
    public void VipRewardsOfEarlierDaysWaitForAVip(int daysLater, int claimedDay, int[] grantedDays)
    {
        ClaimDays(3);
        Assert.Equal(RewardCalendarDayState.Locked, Calendar.Days[0].GetVipState());
        _test.Clock.Now += daysLater * Day;
        _test.SetVip(Day);
        Assert.Equal(RewardCalendarDayState.ReadyToClaim, Calendar.Days[0].GetVipState());
        List<int> granted = [];
        Calendar.OnRewardGranted += (_, day) => granted.Add(day);
        Assert.Equal(claimedDay, Calendar.ClaimCurrentDay("test")!.Day);
        Assert.Equal(grantedDays, granted);
        Assert.False(Calendar.HasClaimableReward());
    }

    [Fact]
    public void IsFinishedWhenAllIsClaimedAndTheCountdownHasRunOut()
    {
        ClaimDays(7);
        Calendar.StartFakeTimerIfNeeded();
        _test.Clock.Now += Day;
        // A second call must not restart the countdown: one day after the first call 6 of its 7
        // days remain, and the calendar isn't finished although day 7 is claimed.
        Calendar.StartFakeTimerIfNeeded();
        Assert.Equal((7, 6 * Day, false), (Calendar.GetCurrentDay(), Calendar.GetFakeTimerRemaining(), Calendar.IsFinished()));
        _test.Clock.Now += 6 * Day;
        Assert.True(Calendar.IsFinished() && !Calendar.HasAvailableReward());
    }

    [Fact]
    public void APetOfTheCalendarIsReportedAsGained()
    {
        var events = new PetEvents();
        var test = new TestWorld(
            """{ "reward_calendar": { "days": { "1": { "vip": { "rewards": [{ "pet_preset_id": "preset_murvel_cat_1" }] } } } } }""",
            install: world => world.Providers.Analytics = events);
        test.SetVip(Day);
        test.Player.RewardCalendar.ClaimCurrentDay("calendar");
        // The source string handed to the claim must reach analytics unchanged.
        Assert.Equal("calendar", Assert.Single(events.Gained).Source);
    }

    /// <summary>
    /// Moves the clock before each claim, so that a reset lies between claims and the clock stays
    /// on the last claimed day.
    /// </summary>
    private void ClaimDays(int count)
    {
        for (var day = 1; day <= count; day++)
        {
            _test.Clock.Now += Day;
            Assert.Equal(day, Calendar.ClaimCurrentDay("test")!.Day);
        }
    }

    private sealed class PetEvents : AnalyticsProvider
    {
        public List<AnalyticsMurvelGainedContext> Gained { get; } = [];

        public override void SendMurvelGained(AnalyticsMurvelGainedContext context) => Gained.Add(context);
    }
}
