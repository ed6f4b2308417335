/*
 * Holds the steps that the kinds of group share. A subclass picks from its events in SpawnEvents,
 * draws a location, and hands each choice to SpawnEvent, which sets it running and then tells the
 * listeners.
 */
using Murvel.Model.Core;
using Murvel.Shared.Selection;

namespace Murvel.Model.Places;

/// <summary>Decides when its events spawn, where, and for how long.</summary>
public abstract class GlobalMapEventGroup(IReadOnlyList<GlobalMapEvent> events, World world)
{
    public event Action<GlobalMapEvent>? EventSpawned;

    protected IReadOnlyList<GlobalMapEvent> Events { get; } = events;

    protected World World { get; } = world;

    public abstract void SpawnEvents();

    protected void SpawnEvent(
        GlobalMapEvent mapEvent, GlobalMapLocationDescription location, GlobalMapPointDescription? point, double period)
    {
        // Setup comes first, so that listeners find the location, point and end already set.
        mapEvent.Setup(location, point, period);
        EventSpawned?.Invoke(mapEvent);
    }

    /// <summary>
    /// Needs at least one possible location; the default group makes sure of that in CanStart.
    /// </summary>
    protected GlobalMapLocationDescription DrawLocation(GlobalMapEvent mapEvent) =>
        World.Random.Choice([.. mapEvent.Description.GetPossibleLocations(World)]);

    /// <summary>Those of the running events of all groups.</summary>
    protected List<GlobalMapPointDescription> GetOccupiedPoints() =>
    [
        .. World.GlobalMapMovement.Events.Events
            .Where(other => other.IsVisible)
            .Select(other => other.Point)
            .OfType<GlobalMapPointDescription>(),
    ];
}
