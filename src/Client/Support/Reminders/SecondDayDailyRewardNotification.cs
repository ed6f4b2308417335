/*
 * Times a reminder for 8:00 local time on the next calendar day, while the daily rewards stand at
 * cycle 1, day 1.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Support;

/// <summary>The second day's reward waits from the next morning on.</summary>
public sealed class SecondDayDailyRewardNotification(string id, GameManager manager, string titleKey, string textKey)
    : Notification(id, manager, titleKey, textKey)
{
    private const double Morning = 8;

    public override TimeSpan GetDelay()
    {
        var now = Now.AsDateTime().ToLocalTime();
        // At 22:00 this gives 10 hours and at 01:00 it gives 31, since the date moves on by one
        // even after midnight.
        return now.Date.AddDays(1).AddHours(Morning) - now;
    }

    protected override bool OnCheck() => Player.DailyRewards is { Cycle: 1, LastRewardDay: 1 };
}
