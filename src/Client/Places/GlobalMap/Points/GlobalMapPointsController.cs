/*
 * Gives the places of the world map their controllers and keeps their points in step with events,
 * raids, the clan and the invasion. Attach makes the controllers, subscribes to the models and
 * applies the present state; Detach ends the subscriptions and frees the controllers. Fixed places
 * use the points of the scene, while a running event gets a view of its own from the cache.
 * GetLocationContainerTransform therefore asks the events first and the scene second.
 */
using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Shared.Data;

namespace Murvel.Client.Places;

/// <summary>Brings the places of the world map to life: which are there, what their markers tell, and what a click does.</summary>
public sealed class GlobalMapPointsController
{
    private readonly GameManager _manager;
    private readonly GlobalMapUiController _globalMapUiController;
    private readonly World _world;
    private readonly GlobalMapLocationPointsContainer _points;
    private readonly List<GlobalMapLocationPointController> _locationPointControllers = [];
    /// <summary>
    /// By the id of the event's place, not of the event, so a place holds one running event at
    /// most.
    /// </summary>
    private readonly Dictionary<string, GlobalMapEventPointController> _eventPointControllers = [];
    private readonly GlobalMapWagonLocationController _wagonController;
    private readonly Subscriptions _subscriptions = new();

    public GlobalMapPointsController(GameManager manager, GlobalMapUiController globalMapUiController, GlobalMapContainer container)
    {
        (_manager, _globalMapUiController, _world, _points) = (manager, globalMapUiController, manager.RunningWorld, container.LocationPoints);
        // Fills the dictionary in which the next line looks up the wagon's point; before that, Get
        // would throw.
        _points.Init(_world.References);
        _wagonController = new(manager, globalMapUiController, _points.Get(GlobalMapLocationPointsContainer.Wagon));
    }

    public GlobalMapMarkersSeparator GlobalMapMarkersSeparator { get; } = new();

    private GlobalMapMovement Movement => _world.GlobalMapMovement;

    private ClanPvPModel Raids => _world.Player.ClanPvP;

    /// <summary>
    /// A new list at each call, so a loop over it isn't disturbed when an event comes or goes
    /// meanwhile.
    /// </summary>
    private IEnumerable<GlobalMapPointController> AllPoints => [.. _locationPointControllers, .. _eventPointControllers.Values];

    public void Attach()
    {
        foreach (var location in _world.References.GlobalMapLocations.Values)
        {
            // A place without an event id is set up at once. One with an event id is filled only
            // while that event runs and lies at this very place, so if several places name the
            // same event, just one of them gets it. Otherwise the scene's point, if there is one,
            // is hidden.
            if (location.GlobalMapEventId is not { } eventId)
                AddLocation(location);
            else if (Movement.Events.GetEvent(eventId) is { IsTimeOut: false } mapEvent && mapEvent.LocationDescription == location)
                SpawnEvent(mapEvent);
            else if (_points.TryGet(location.Id, out var idle))
                idle.SetVisible(false);
        }

        _subscriptions.Add(Movement.Events, nameof(GlobalMapEventsModel.EventSpawned), SpawnEvent);
        _subscriptions.Add(Movement.Events, nameof(GlobalMapEventsModel.EventEnded), OnEventEnded);
        _subscriptions.Add(Raids, nameof(ClanPvPModel.OnLocationAdded), OnClanPvPLocationAdded);
        _subscriptions.Add(Raids, nameof(ClanPvPModel.OnLocationRemoved), OnClanPvPLocationRemoved);
        _subscriptions.Add(_world.Player.Clan, nameof(ClanPlayerModel.OnStateChange), OnClanStateChange);
        _subscriptions.Add(_world.Player.Invasion, nameof(InvasionModel.OnStateChanged), ShowInvasion);
        _wagonController.Init();
        // The subscriptions tell only of later changes, so the present state of the clan and the
        // invasion is applied once by hand.
        OnClanStateChange();
        ShowInvasion();
        foreach (var point in _points.LocationPoints)
            GlobalMapMarkersSeparator.Add(point.LocationId, point.PointContainer.Marker);
    }

    public void Detach()
    {
        // Comes first, so that no model reports to controllers that are already being freed.
        _subscriptions.End();
        _wagonController.Dispose();
        _locationPointControllers.ForEach(static point => point.Dispose());
        _locationPointControllers.Clear();
        foreach (var point in _eventPointControllers.Values)
            FreeEvent(point);
        _eventPointControllers.Clear();
    }

    public void SetInteractible(bool interactible)
    {
        foreach (var point in AllPoints)
            point.Container?.SetInteractible(interactible);
    }

    /// <summary>Shows the places to the player again, or with false hides and locks them; all but one.</summary>
    public void EnableGlobalMapPointsUi(bool value, string locationId)
    {
        // Compared by reference below. An id that isn't on the map gives null, and then no point
        // is spared.
        var except = GetLocationContainerTransform(locationId);
        foreach (var point in AllPoints)
        {
            if (point.Container != except)
                point.Container?.SetTutorialMode(value, value);
        }
    }

    /// <summary>Null for a place that isn't on the map.</summary>
    public GlobalMapLocationPointContainer? GetLocationContainerTransform(string locationId) =>
        _eventPointControllers.TryGetValue(locationId, out var running) ? running.Container : SelectMapPointContainer(locationId);

    /// <summary>The scene's own point. An event brings another one along.</summary>
    public GlobalMapLocationPointContainer? SelectMapPointContainer(string locationId) =>
        _points.TryGet(locationId, out var point) ? point : null;

    /// <summary>Where the player is, or is going; null for the place of an event that is over.</summary>
    public GlobalMapLocationPointContainer? GetCurrentMapPointContainer() => Movement.GlobalMapLocationDescription is { GlobalMapEventId: not null } place
        ? _eventPointControllers.GetValueOrDefault(place.Id)?.Container
        : SelectMapPointContainer(Movement.GlobalMapLocationDescription.Id);

    private void AddLocation(GlobalMapLocationDescription location)
    {
        // Get instead of TryGet: a fixed place without a point in the scene stops Attach with an
        // exception.
        var point = _points.Get(location.Id);
        var controller = new GlobalMapLocationPointController(_manager, _globalMapUiController);
        _locationPointControllers.Add(controller);
        controller.Init(location, point);

        if (location.Id == _world.References.SpiritCave.GlobalMapLocationId)
        {
            var cooldown = _world.Player.SpiritCaveModel.GetCooldown();
            // The time left becomes an end time by adding the present: at 1000 with 60 left, the
            // timer ends at 1060. Below 1 it is switched off. This comes after Init, which may
            // have set a timer from the place's TimerResource.
            if (cooldown >= 1)
                point.SetTimer(_world.TsNow.Now + cooldown, location.TimerFormat);
            else
                point.SetTimerActive(false);
        }

        // Only assault bases come and go with the raids; other places stay as Init left them.
        if (!Raids.IsAssaultBase(location.Id))
            return;
        point.SetVisible(Raids.IsAssaultBaseActive(location.Id));
        SetClanPvPLocationTimer(location.Id);
    }

    private void SpawnEvent(GlobalMapEvent mapEvent)
    {
        // An event is passed over if it lacks a place or a point, if its place already has a
        // running one, or if the cache gives no view. The check for a duplicate stands before the
        // cache is asked, so no view is taken in vain, and Add below can't meet an existing key.
        if (mapEvent is not { LocationDescription: { } location, Point: { } place } || _eventPointControllers.ContainsKey(location.Id)
            || _manager.CacheManager.TakeByPath<EventPoint3dController>(location.Event3dModel, null) is not { } view)
            return;

        view.Init(_manager, place.Position, place.Rotation);
        var controller = new GlobalMapEventPointController(_manager, _globalMapUiController, view);
        _eventPointControllers.Add(location.Id, controller);
        controller.Init(location, view.PointContainer);
        GlobalMapMarkersSeparator.Add(location.Id, view.PointContainer.Marker);
    }

    private void OnEventEnded(GlobalMapEvent mapEvent)
    {
        // Finds and takes out in one step, so an event that was never spawned, or has been freed
        // already, is ignored.
        if (mapEvent.LocationDescription is { } location && _eventPointControllers.Remove(location.Id, out var point))
            FreeEvent(point);
    }

    private static void FreeEvent(GlobalMapEventPointController point)
    {
        // The controller goes first, since it still has to unhook itself from the container that
        // belongs to the view.
        point.Dispose();
        point.View.Dispose();
    }

    private void OnClanPvPLocationAdded(string id)
    {
        if (!_points.TryGet(id, out var point))
            return;
        point.SetVisible(true);
        SetClanPvPLocationTimer(id);
    }

    private void OnClanPvPLocationRemoved(string id)
    {
        if (_points.TryGet(id, out var point))
            point.SetVisible(false);
    }

    private void SetClanPvPLocationTimer(string id)
    {
        // An end time of 0 or less sets no timer. The format comes from the description of the
        // raids, not from the place.
        if (_points.TryGet(id, out var point) && Raids.GetAssaultEndTs(id) is > 0 and var end)
            point.SetTimer(end, Raids.Description.Assault.AssaultTimerFormat);
    }

    private void OnClanStateChange()
    {
        // Without a point for the clan's place nothing happens. The tier is set even while the
        // point is hidden, so it is right once the point is shown.
        if (_points.TryGet(Movement.ClanLocationId, out var point))
        {
            point.SetVisible(_world.Player.Clan.State == PlayerClanState.InClan);
            point.SetTier(ClanbaseTierAmount.GetHqTier(Movement.ClanLocationId, _world));
        }
    }

    private void ShowInvasion() =>
        SelectMapPointContainer(Movement.HomeLocationId)?.SetInvasionIconActive(_world.Player.Invasion.IsUnderAttack);
}
