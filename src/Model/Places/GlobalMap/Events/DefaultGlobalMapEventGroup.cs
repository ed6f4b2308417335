/*
 * Starts those of its events that are neither running nor paused, pass their own check and have a
 * positive time at one possible location or more.
 */
using Murvel.Model.Core;
using Murvel.Shared.Selection;

namespace Murvel.Model.Places;

/// <summary>Spawns every event that can start, each at a random place and a random free point.</summary>
public sealed class DefaultGlobalMapEventGroup(IReadOnlyList<GlobalMapEvent> events, World world) : GlobalMapEventGroup(events, world)
{
    public override void SpawnEvents()
    {
        // The list is settled before the first event starts, since starting one awards its reward,
        // which may change what the checks say.
        foreach (var mapEvent in Events.Where(CanStart).ToList())
        {
            var location = DrawLocation(mapEvent);
            var period = mapEvent.Description.CalculateEventTime(location, World);
            // Worked out anew for each event, so a point taken earlier in this loop is no longer
            // free.
            var points = World.References.GlobalMapPoints.Values.Where(mapEvent.Description.Suits).Except(GetOccupiedPoints()).ToList();
            SpawnEvent(mapEvent, location, points.Count > 0 ? World.Random.Choice(points) : null, period);
        }
    }

    private bool CanStart(GlobalMapEvent mapEvent) =>
        mapEvent is { IsTimeOut: true, Description: var kind }
        && kind.Check(World)
        && kind.GetPossibleLocations(World).Any(location => kind.CalculateEventTime(location, World) > 0);
}
