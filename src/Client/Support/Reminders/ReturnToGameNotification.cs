/*
 * Calls the player back a set number of days after leaving, whatever the state of the game.
 */
using Murvel.Client.Core;
using Murvel.Model.Support;
using Murvel.Platform.Ui;

namespace Murvel.Client.Support;

/// <summary>The island misses the player.</summary>
public sealed class ReturnToGameNotification(GameManager manager, ReturnToGamePushNotificationDescription description)
    : Notification(description.Id, manager, description.Title, description.Text)
{
    private const double HalfDay = 0.5;

    public override TimeSpan GetDelay()
    {
        // DelayInDays 3 gives 3.5 days, or 84 hours, counted from the moment of the call.
        var delay = TimeSpan.FromDays(description.DelayInDays + HalfDay);
        Manager.LogInfo("#notification#[PUSH] return to game setted to:" + delay);
        return delay;
    }

    /// <summary>
    /// No condition of its own; Check still looks at the description's switch, the pass level and
    /// the texts.
    /// </summary>
    protected override bool OnCheck() => true;
}
