/*
 * Base of the news sources, which ties a model's events to the shared queue. Init stores the
 * manager and the queue first, because Subscribe, Check and Announce rely on them. Derived classes
 * run Check again from their subscriptions, and Dispose ends these.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>Puts one kind of news into the queue: what is new at the start, and what happens later.</summary>
public abstract class GlobalMapNotificationProvider
{
    protected Subscriptions Subscriptions { get; } = new();

    protected GameManager Manager { get; private set; } = null!;

    protected World World => Manager.RunningWorld;

    private GlobalMapNotificationsQueue Queue { get; set; } = null!;

    public void Init(GameManager manager, GlobalMapNotificationsQueue queue)
    {
        (Manager, Queue) = (manager, queue);
        Subscribe();
        // Catches what was already there, for which no event will come.
        Check();
    }

    public void Dispose() => Subscriptions.End();

    protected abstract void Subscribe();

    protected abstract void Check();

    /// <summary>
    /// The callback is only stored in the notification; the controller calls it just before
    /// showing, so a model's mark is set then.
    /// </summary>
    protected void Announce(
        GlobalMapLocationDescription location, GlobalMapPointDescription point, string header, double ts, Action shownCallback) =>
        Queue.AddNotification(new(location.NotifyText, header, location.NotifyIcon, point.Position, ts, shownCallback));

    protected GlobalMapPointDescription PointOf(GlobalMapLocationDescription location) =>
        World.GlobalMapMovement.DistanceCalculator.GetLocationPoint(location);
}
