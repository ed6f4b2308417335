/*
 * Makes reminders for the nearest cached start times of seasonal passes, at most MaxNotifications
 * for a description, each due at the start itself.
 */
using Murvel.Client.Core;
using Murvel.Model.Support;

namespace Murvel.Client.Support;

/// <summary>A seasonal pass begins.</summary>
public sealed class BattlepassStartNotification(string id, GameManager manager, BattlepassStartNotificationDescription description, double notificationTime)
    : BattlepassNotification(id, manager, description, notificationTime)
{
    /// <summary>
    /// The index keeps the ids apart; with equal ids NotificationsManager would keep only the last
    /// reminder.
    /// </summary>
    public static IEnumerable<Notification> CreateNotifications(
        BattlepassStartNotificationDescription description, BattlepassNotificationManager notificationManager, GameManager manager) =>
        notificationManager.CachedStartNotificationTimes.Take(description.MaxNotifications).Select((time, i) =>
            new BattlepassStartNotification($"battlepass_start_{description.Id}_{i}", manager, description, time));
}
