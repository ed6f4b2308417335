/*
 * Wraps a quest as a banner and queues one for each quest whose Notification isn't None. The model
 * keeps no copy of that state: urgency, template and validity are read from the quest when asked,
 * so a banner queued as Started turns into an Updated one if the quest moves on while it waits.
 */
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>The banner of a quest that has begun, moved on or ended.</summary>
public sealed class QuestNotificationModel(Quest quest, QuestSystemDescription system) : BattleNotificationModel
{
    public Quest Quest => quest;

    /// <summary>
    /// The queue reads this on insertion and puts a finished quest at index 0, so of two that
    /// finish in turn the later comes first.
    /// </summary>
    public override bool IsTop => quest.Notification == QuestNotification.Finished;

    public override bool IsActual() => quest.Notification != QuestNotification.None;

    public override void SetNotified() => quest.Notification = QuestNotification.None;

    public override string GetViewAddress() => (system.IsNotifySubjectsUpdate(quest.Description.Category), quest.Notification) switch
    {
        (true, QuestNotification.Started or QuestNotification.Updated) => "@QuestsNotifySubjects",
        (false, QuestNotification.Updated) => "@QuestsNotifyViewWithoutIcon",
        _ => "@QuestsNotifyViewWithIcon",
    };
}

/// <summary>Quest banners, for an interface without the pinned quest's own notice.</summary>
public sealed class QuestsNotificationProvider : NotificationProvider
{
    public override void Init(World world, BattleNotificationQueue queue)
    {
        var system = world.QuestSystem;
        Events.Add(system, nameof(system.OnQuestNotified), (Quest _) => QueuePending());
        QueuePending();

        void QueuePending()
        {
            foreach (var quest in system.GetQuests().Where(static quest => quest.Notification != QuestNotification.None))
            {
                // A hidden quest loses its notification for good, while one that only fails
                // CheckQuestNotifyHud stays pending and is tried again on the next event.
                if (system.IsQuestHidden(quest))
                    quest.Notification = QuestNotification.None;
                else if (quest.CheckQuestNotifyHud())
                    queue.AddNotification(new QuestNotificationModel(quest, system.Description));
            }
        }
    }
}
