/*
 * Brings achievements to the banner queue and shows them. The provider wraps each achievement not
 * yet announced in a model, the queue hands the model to the view, and the achievement's own
 * Notification flag records whether it has been announced.
 */
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Announces an achievement's new stage.</summary>
public sealed class AchievementNotifyView : NotifyView
{
    [Authored] private AchievementIconController _icon;
    [Authored] private Text _name;
    [Authored] private Text _status;

    public override void Show(BattleNotificationModel model)
    {
        var achievement = ((AchievementNotificationModel)model).Achievement;
        // Read when the banner appears, so an achievement that rose while waiting shows its latest
        // stage.
        _icon.SetIcon(achievement.GetCurrentStage().Icon, isLocked: false);
        _name.Term = achievement.Description.Name;
        _status.Term = "ui_achievements_new_notification";
        Manager.SoundManager.PlaySound("brk_quest_updated");
    }
}

/// <summary>
/// Holds the achievement itself, so IsActual sees the flag as it is now. Two models for one
/// achievement are harmless: once the first is announced, the second is no longer actual.
/// </summary>
public sealed class AchievementNotificationModel(Achievement achievement) : BattleNotificationModel
{
    public Achievement Achievement => achievement;

    public override float AnimationDuration => 2.5f;

    public override bool IsActual() => achievement.Notification;

    public override void SetNotified() => achievement.Notification = false;

    public override string GetViewAddress() => "@AchievementsNotify";
}

public sealed class AchievementsNotificationProvider : NotificationProvider
{
    public override void Init(World world, BattleNotificationQueue queue)
    {
        var system = world.Player.AchievementsSystem;
        // With notifications off, whatever waits at the start is marked as announced. ToList
        // gathers it all before the first flag changes.
        if (!system.EnableNotifications)
            system.GetNotNotifiedAchievements().ToList().ForEach(static achievement => achievement.Notification = false);
        Events.Add(system, nameof(system.OnAchievementChanged), (Achievement _) => QueuePending());
        QueuePending();

        // Some may wait already: the queue drops whatever has been announced by its turn.
        void QueuePending()
        {
            foreach (var achievement in system.GetNotNotifiedAchievements())
                queue.AddNotification(new AchievementNotificationModel(achievement));
        }
    }
}
