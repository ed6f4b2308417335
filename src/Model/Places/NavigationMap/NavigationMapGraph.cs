using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>The levels of all map locations, linked by the exits of their latest versions.</summary>
public sealed class NavigationMapGraph
{
    public NavigationMapGraph(References references)
    {
        var places = references.GlobalMapLocations.Values;
        Nodes = [.. places.SelectMany(place => place.Levels, (place, level) => new NavigationMapGraphNode(place, level))];
        foreach (var node in Nodes)
        {
            if (node.LocationLevel.LastVersionLocation is not { } location)
                continue;

            var targets = location.NotedRoutes.Append(location.LeaveBorder?.Route)
                .Select(route => route is null ? null : FindNode(route.Location, route.GetTargetLocation()));
            node.NextNodes.AddRange(targets.OfType<NavigationMapGraphNode>().Where(target => target != node).Distinct());
        }
    }

    public IReadOnlyList<NavigationMapGraphNode> Nodes { get; }

    public NavigationMapGraphNode? FindNode(GlobalMapLocationDescription globalLocation, LocationHistoryDescription locationLevel) =>
        Nodes.FirstOrDefault(node => node.GlobalLocation == globalLocation && node.LocationLevel == locationLevel);
}
