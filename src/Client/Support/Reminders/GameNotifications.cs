/*
 * Fills the platform's NotificationsManager with the game's reminders when the game starts and
 * empties it again on Dispose. The reminders come from three sources: a fixed list, design data
 * records for cooldowns and for returning, and the seasonal passes. Nothing is scheduled here: the
 * manager checks each reminder and asks its delay when the player leaves. When a reminder brings
 * the player back, its id goes to analytics.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Support;

namespace Murvel.Client.Support;

/// <summary>What the game reminds its player of.</summary>
public sealed class GameNotifications : IGamePart
{
    private GameManager _manager = null!;
    private NotificationsManager _notifications = null!;

    public void Init(GameManager manager)
    {
        (_manager, _notifications) = (manager, manager.Reminders);
        _notifications.Responded += Report;
        PopulateNotifications(manager);
    }

    /// <summary>
    /// Needs Init to have run. The handler is taken off so that the manager no longer calls into
    /// this game, and Forget drops both what is scheduled and what was added.
    /// </summary>
    public void Dispose()
    {
        _notifications.Responded -= Report;
        _notifications.Forget();
    }

    private void Report(string id) => _manager.AnalyticsManager.SendPlayerInfo(_manager.RunningPlayer, _manager.DeepLinks.DeeplinkURL, id);

    private void PopulateNotifications(GameManager manager)
    {
        // The first argument is an id that Notification also looks up in the design data: a record
        // with the same id can switch the reminder off or ask for a pass level. Without a record
        // it is enabled.
        Notification[] own =
        [
            new DailyRewardNotification("daily_reward", manager, "mur_push_daily_coins_head", "mur_push_daily_coins_text", "gold_daily"),
            new SecondDayDailyRewardNotification(
                "second_day_daily_reward", manager, "push_notification_tutor_dgift_title", "push_notification_tutor_dgift_text"),
            new BuildingUpgradeNotification(
                "building_upgrade", manager, "push_notification_building_upgrade_complete_title",
                "push_notification_building_upgrade_complete_text"),
            new CompletionCollectionNotification(
                "completion_collection", manager, "push_notification_completion_collection_title",
                "push_notification_completion_collection_text"),
            new CraftQueueCompleteNotification(
                "craft_queue_complete", manager, "push_notification_incubator_1_title", "push_notification_incubator_1_text"),
            new IncubatorHatchCompleteNotification(
                "incubator_hatch_complete", manager, "mur_push_incubator_hatch_complete_title", "mur_push_incubator_hatch_complete"),
        ];
        // Added before the described ones, so a described reminder with the same id would take the
        // place of one of these.
        AddNotifications(own);
        foreach (var description in manager.References!.PushNotifications.Values)
        {
            // Pass descriptions match neither case and are left to the
            // BattlepassNotificationManager below.
            if (description is CooldownPushNotificationDescription cooldown)
                _notifications.AddNotification(new CooldownPushNotification(manager, cooldown));
            else if (description is ReturnToGamePushNotificationDescription back)
                _notifications.AddNotification(new ReturnToGameNotification(manager, back));
        }

        var battlepasses = new BattlepassNotificationManager(manager);
        // Must come before CreateNotifications, which would otherwise find empty lists and make
        // nothing. The times are collected this once, so the pass reminders keep them until the
        // next Init.
        battlepasses.CollectBattlepassesTimes();
        AddNotifications(battlepasses.CreateNotifications());
    }

    private void AddNotifications(IEnumerable<Notification> notifications)
    {
        foreach (var notification in notifications)
            _notifications.AddNotification(notification);
    }
}
