/*
 * Derives from one fixed server time both the delay of a pass reminder and whether it is announced
 * at all.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Model.Support;
using Murvel.Platform.Ui;

namespace Murvel.Client.Support;

/// <summary>Something about a seasonal pass happens at a known time.</summary>
/// <param name="notificationTime">Server time, in seconds.</param>
public abstract class BattlepassNotification(
    string id, GameManager manager, BattlepassPushNotificationDescription description, double notificationTime)
    : Notification(id, manager, description.Title, description.Text)
{
    public double NotificationTime => notificationTime;

    /// <summary>
    /// Zero once the moment has passed, which OnCheck turns down: time 5000 at Now 4400 gives 600,
    /// at Now 5100 gives 0.
    /// </summary>
    public double GetDelaySeconds() => Math.Max(0, notificationTime - Now);

    public override TimeSpan GetDelay() => TimeSpan.FromSeconds(GetDelaySeconds());

    /// <summary>
    /// Switch and level are checked here because the ids of these reminders carry a prefix and an
    /// index, so the base class's lookup by id need not find their description.
    /// </summary>
    protected override bool OnCheck() =>
        description.Enable && Player.BattlepassLevel >= description.LocalPushAllowedByBpLevel && GetDelaySeconds() > 0;
}
