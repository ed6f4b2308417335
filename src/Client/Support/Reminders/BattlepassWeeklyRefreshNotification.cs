/*
 * Makes reminders for the nearest cached moments of new weekly tasks, at most MaxNotifications for
 * a description, each due at the moment itself.
 */
using Murvel.Client.Core;
using Murvel.Model.Support;

namespace Murvel.Client.Support;

/// <summary>A seasonal pass has new weekly tasks.</summary>
public sealed class BattlepassWeeklyRefreshNotification(string id, GameManager manager, BattlepassWeeklyRefreshNotificationDescription description, double notificationTime)
    : BattlepassNotification(id, manager, description, notificationTime)
{
    /// <summary>
    /// The cached list is in ascending order, so Take picks the soonest; before
    /// CollectBattlepassesTimes it is empty, and so is the result.
    /// </summary>
    public static IEnumerable<Notification> CreateNotifications(
        BattlepassWeeklyRefreshNotificationDescription description, BattlepassNotificationManager notificationManager, GameManager manager) =>
        notificationManager.CachedWeeklyRefreshTimes.Take(description.MaxNotifications).Select((time, i) =>
            new BattlepassWeeklyRefreshNotification($"battlepass_weekly_refresh_{description.Id}_{i}", manager, description, time));
}
