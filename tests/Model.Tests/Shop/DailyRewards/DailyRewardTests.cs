/*
 * Checks how daily rewards count days at the player's local midnight, and how a calendar hands out
 * one reward a day and starts a new cycle after its last.
 */
using Murvel.Model.Shop;

namespace Murvel.Model.Tests.Shop;

public sealed class DailyRewardTests
{
    private const int Hour = 3600;

    /// <summary>
    /// With an offset of 3 hours midnight falls at hours 21 and 45. From 22 to 45.5 crosses one,
    /// from 22 to 44.9 none, and from 20 to 44.9 crosses the one at 21.
    /// </summary>
    [Theory]
    [InlineData(22, 45.5, 1)]
    [InlineData(22, 44.9, 0)]
    [InlineData(20, 44.9, 1)]
    public void DaysEndAtThePlayersMidnight(double lastHour, double nowHour, int days) =>
        Assert.Equal(days, DailyRewardSystemModel.GetDaysSince(nowHour * Hour, lastHour * Hour, 3 * Hour));

    [Fact]
    public void ACalendarGivesADayADayAndThenBeginsAnew()
    {
        var test = new TestWorld("""
            {
              "requirements": { "x": { "type": "true" } },
              "daily_rewards_v2": { "x": { "start_requirement": "x", "rewards": [{}, {}] } }
            }
            """);
        // Nothing can be taken before a cycle has been started.
        Assert.False(test.Player.DailyRewards.TakeAvailableRewardIfExists());
        // Pairs of cycle and day: two rewards fill cycle 1, so the third day opens cycle 2 at day
        // 1.
        foreach (var expected in new[] { (1, 1), (1, 2), (2, 1) })
        {
            var system = test.Player.DailyRewards;
            system.TryStartNewCycle(test.Player);
            Assert.Equal([true, false], [system.TakeAvailableRewardIfExists(), system.TakeAvailableRewardIfExists()]);
            Assert.Equal(expected, (system.Cycle, system.LastRewardDay));
            test.Reload(secondsAway: 24 * Hour);
        }
    }
}
