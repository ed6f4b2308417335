/*
 * Keeps one event for each description, tied to its saved record, and shares them out among groups
 * that choose what to spawn. SpawnEvents runs the groups, whose news comes back through
 * HandleSpawned; Update ends the events whose time is up, which comes back through HandleEnded.
 * Both handlers change the world first and raise the model's own event after that. Calls about a
 * location find its event in an index by location id, and do nothing where there is none.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Places;

/// <summary>The events of the global map. They spawn only when a reward or a map item asks for it.</summary>
public sealed class GlobalMapEventsModel
{
    private readonly World _world;
    private readonly OrderedDictionary<string, GlobalMapEvent> _events = [];
    private readonly Dictionary<string, GlobalMapEvent> _locationEvents = [];
    private readonly List<GlobalMapEventGroup> _eventGroups = [];

    public GlobalMapEventsModel(GlobalMapEventsData data, World world)
    {
        _world = world;
        foreach (var description in world.References.GlobalMapEvents.Values)
        {
            var mapEvent = new GlobalMapEvent(description, data.Events.GetOrCreate(description.Id), world);
            mapEvent.Ended += HandleEnded;
            _events.Add(description.Id, mapEvent);
            // Add throws if a location is already there, so two events can't list the same one.
            foreach (var location in description.Locations)
                _locationEvents.Add(location.Id, mapEvent);
        }

        foreach (var description in world.References.GlobalMapEventGroups.Values)
        {
            // Reads the events made by the loop above, so that loop has to come first. An event
            // whose group id matches no group is still kept and updated, but no group spawns it.
            var group = description.CreateGroup([.. Events.Where(one => one.Description.Group == description.Id)], data.EventGroups, world);
            group.EventSpawned += HandleSpawned;
            _eventGroups.Add(group);
        }
    }

    public event Action<GlobalMapEvent>? EventSpawned;

    public event Action<GlobalMapEvent>? EventEnded;

    public IReadOnlyList<GlobalMapEvent> Events => _events.Values;

    /// <summary>
    /// Throws for an unknown id, while GetEventTime answers 0.
    /// </summary>
    public GlobalMapEvent GetEvent(string id) => _events[id];

    /// <summary>None in a game without a travelling trader.</summary>
    public GlobalMapEvent? GetTraderEvent() => _events.TryGetValue("trader", out var visit) ? visit : null;

    /// <summary>The event that lists the map location, whether it runs there now or not.</summary>
    public GlobalMapEvent? FindEventAt(string mapLocationId) => _locationEvents.GetValueOrDefault(mapLocationId);

    public GlobalMapPointDescription? GetLocationPoint(GlobalMapLocationDescription location) => FindEventAt(location.Id)?.Point;

    /// <summary>Seconds until it ends; negative while it is idle.</summary>
    public double GetEventTime(string eventId) => _events.TryGetValue(eventId, out var mapEvent) ? mapEvent.Ts - _world.TsNow.Now : 0;

    /// <summary>
    /// The place belongs to an event that doesn't run there now. One without points comes to a place that is always there.
    /// </summary>
    public bool IsEventOnLocationTimedOut(string mapLocationId) =>
        FindEventAt(mapLocationId) is { Description.PointTags.Count: > 0 } mapEvent
        && (mapEvent.LocationDescription?.Id != mapLocationId || mapEvent.IsTimeOut);

    public void SpawnEvents()
    {
        // Groups run one after another, so a later one sees the points that an earlier one has
        // just taken.
        foreach (var group in _eventGroups)
            group.SpawnEvents();
    }

    public void Update()
    {
        // Idle and paused events are passed over, and ending one makes it idle, so each run ends
        // only once.
        foreach (var mapEvent in _events.Values)
            mapEvent.CheckComplete();
    }

    public void RecalculateEventTimers()
    {
        foreach (var mapEvent in _events.Values)
            mapEvent.RecalculateTimer();
    }

    public void PauseEvents(double ts, string mapLocationId)
    {
        // Pausing again would count from an end that no longer holds: with an end at 200, a pause
        // at 150 keeps 50 seconds, but another at 180 would cut that to 20.
        if (FindEventAt(mapLocationId) is { IsPaused: false } mapEvent)
            mapEvent.Pause(ts);
    }

    public void ResumeEvent(GlobalMapLocationDescription location)
    {
        if (FindEventAt(location.Id) is not { } mapEvent)
            return;

        GameLog.Info($"Exit from event: {mapEvent.Description.Id}");
        mapEvent.Resume();
    }

    public void HandleEnterLocation(GlobalMapLocationDescription location) => FindEventAt(location.Id)?.SetVisited();

    /// <summary>The player has come to the end of a road.</summary>
    public void OnArrived() => PauseEvents(_world.TsNow.Now, _world.GlobalMapMovement.GlobalMapLocationDescription.Id);

    private void HandleSpawned(GlobalMapEvent mapEvent)
    {
        var movement = _world.GlobalMapMovement;
        // Setup has already stored the new location, so this is the one where the event now runs.
        if (mapEvent.LocationDescription is { } location)
            _world.GlobalMap.RemoveLocation(location.Id, 0);
        if (movement.GlobalMapDescription.SpawnEventAnalyticCounter is { Length: > 0 } counter)
            _world.Statistic.AddCounterKey(_world.References.AnalyticCounters[counter], mapEvent.Description.Id);
        EventSpawned?.Invoke(mapEvent);
        GameLog.Info($"Event spawned {mapEvent.Description.Id}, location {mapEvent.LocationDescription?.Id}, point {mapEvent.Point?.Id}, "
            + $"period {mapEvent.TotalPeriod}, player energy {movement.Energy}");
    }

    private void HandleEnded(GlobalMapEvent mapEvent)
    {
        // An ended event keeps its last location, which is how the lock to reset is found here.
        if (mapEvent.LocationDescription is { } location)
            _world.QuestSystem.ResetLocationLock(location.Id);
        EventEnded?.Invoke(mapEvent);
    }
}
