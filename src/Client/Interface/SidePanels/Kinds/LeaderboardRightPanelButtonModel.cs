/*
 * Ties the button to the ladder feature: it can be visible only while that is active, and its
 * badge is the count held by the ladder notification controller. OnShow subscribes and counts
 * once, after which added or removed notifications and status changes bring the badge up to date.
 */
using Murvel.Client.Challenges;
using Murvel.Client.Support;
using Murvel.Model.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>There while ladders run; counts what they have to tell.</summary>
[TypeKey<RightPanelButtonModel>("leaderboard")]
public sealed class LeaderboardRightPanelButtonModel(RightPanelButtonDescription description) : RightPanelButtonModel(description)
{
    protected override bool CheckIsVisible() => Manager.LadderManager.IsFeatureActive && base.CheckIsVisible();

    protected override void OnShow()
    {
        var notifications = Manager.LadderManager.NotificationController;
        ListenWhileShown(Manager.LadderManager, nameof(AbstractLadderManager.OnFeatureStatusChanged), Count);
        // The argument is dropped because Count reads the whole total again, so the badge can't
        // drift from the controller's count.
        ListenWhileShown(notifications, nameof(notifications.OnNotificationAdded), (IGameNotification _) => Count());
        ListenWhileShown(notifications, nameof(notifications.OnNotificationRemoved), (IGameNotification _) => Count());
        Count();
    }

    private void Count() => Notify.Set(Manager.LadderManager.NotificationController.Count);
}
