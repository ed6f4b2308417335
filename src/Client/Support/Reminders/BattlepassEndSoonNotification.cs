/*
 * Turns the cached end times of seasonal passes into reminders due DaysBeforeEnd days ahead of
 * them; the base class works out the delay and turns down those whose moment has passed.
 */
using Murvel.Client.Core;
using Murvel.Model.Support;

namespace Murvel.Client.Support;

/// <summary>A seasonal pass ends in some days.</summary>
public sealed class BattlepassEndSoonNotification(string id, GameManager manager, BattlepassEndSoonNotificationDescription description, double notificationTime)
    : BattlepassNotification(id, manager, description, notificationTime)
{
    private const double SecondsInDay = 86_400;

    /// <summary>
    /// With DaysBeforeEnd at 2, an end at 1,000,000 gives a reminder at 1,000,000 - 172,800 =
    /// 827,200.
    /// </summary>
    public static IEnumerable<Notification> CreateNotifications(
        BattlepassEndSoonNotificationDescription description, BattlepassNotificationManager notificationManager, GameManager manager) =>
        notificationManager.CachedEndNotificationTimes.Take(description.MaxNotifications).Select((time, i) =>
            new BattlepassEndSoonNotification($"battlepass_end_soon_{description.Id}_{i}", manager, description, time - description.DaysBeforeEnd * SecondsInDay));
}
