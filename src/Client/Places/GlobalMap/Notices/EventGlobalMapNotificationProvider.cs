/*
 * Queues news, with a sound, for events on the map that have started and weren't told yet. It
 * looks through them at the start and each time an event spawns.
 */
using Murvel.Client.Interface;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>Tells that something has begun somewhere on the map.</summary>
public sealed class EventGlobalMapNotificationProvider : GlobalMapNotificationProvider
{
    private GlobalMapEventsModel Events => World.GlobalMapMovement.Events;

    protected override void Subscribe() => Subscriptions.Add(Events, nameof(Events.EventSpawned), (GlobalMapEvent _) => Check());

    protected override void Check()
    {
        foreach (var running in Events.Events)
        {
            // A StartTs of 0, an empty notify text or a missing point is enough to skip the event.
            if (running is not { StartTs: not 0, IsNotified: false, LocationDescription: { NotifyText.Length: > 0 } location, Point: { } point })
                continue;
            // A timer that mustn't be seen goes in as 0, which means none.
            Announce(location, point, "ui_event_dialog_caption", running.Description.IsTimerVisible(World) ? running.Ts : 0, running.SetNotified);
            Manager.SoundManager.PlaySound(UiSounds.StartEvent);
        }
    }
}
