/*
 * Ties a map point to its running event and keeps the count-down in step with it. Init looks up
 * the event and listens for its pauses and resumes, each of which runs UpdateView; Dispose stops
 * listening and lets the event go.
 */
using Murvel.Client.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>A place that is on the world map only while its event runs.</summary>
public sealed class GlobalMapEventPointController(GameManager manager, GlobalMapUiController globalMapUiController, EventPoint3dController view)
    : GlobalMapPointController(manager, globalMapUiController)
{
    public EventPoint3dController View => view;

    /// <summary>None once it is disposed.</summary>
    public GlobalMapEvent? EventModel { get; private set; }

    public override void Init(GlobalMapLocationDescription locationDescription, GlobalMapLocationPointContainer container)
    {
        base.Init(locationDescription, container);
        // The location must carry an event id here; nothing checks for null.
        EventModel = Manager.RunningWorld.GlobalMapMovement.Events.GetEvent(locationDescription.GlobalMapEventId!);
        EventModel.Paused += UpdateView;
        EventModel.Resumed += UpdateView;
        // Called by hand, since the events tell only of later changes.
        UpdateView(EventModel);
    }

    public override void Dispose()
    {
        EventModel?.Paused -= UpdateView;
        EventModel?.Resumed -= UpdateView;
        EventModel = null;
        base.Dispose();
    }

    private void UpdateView(GlobalMapEvent mapEvent)
    {
        // Switched off first, so that a paused, hidden or finished timer stays off. With Ts 500 it
        // is set at 499 but no longer at 500.
        Container?.SetTimerActive(false);
        var world = Manager.RunningWorld;
        if (!mapEvent.IsPaused && mapEvent.Description.IsTimerVisible(world) && world.TsNow.Now < mapEvent.Ts)
            Container?.SetTimer(mapEvent.Ts, LocationDescription.TimerFormat);
    }
}
