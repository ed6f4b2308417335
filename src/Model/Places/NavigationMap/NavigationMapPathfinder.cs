using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>Finds the way with the fewest moves to a location, so that quests can point at the right exit.</summary>
public sealed class NavigationMapPathfinder(References references)
{
    private readonly NavigationMapGraph _graph = new(references);

    /// <summary>The latest answer for each target.</summary>
    private readonly Dictionary<string, NavigationMapSearchResult> _globalCache = [];

    /// <summary>Asking again from the same level costs only a comparison.</summary>
    /// <param name="toLocationId">The id of a level, not of a map location.</param>
    public NavigationMapSearchResult FindPathGlobalCache(
        GlobalMapLocationDescription fromGlobalLocation, LocationHistoryDescription fromLocationLevel, string toLocationId)
    {
        if (_globalCache.TryGetValue(toLocationId, out var known)
            && known.FromGlobalLocation == fromGlobalLocation
            && known.FromLocationLevel == fromLocationLevel)
        {
            return known;
        }

        var path = _graph.FindNode(fromGlobalLocation, fromLocationLevel) is { } start ? FindPath(start, toLocationId) : [];
        return _globalCache[toLocationId] = new NavigationMapSearchResult(fromGlobalLocation, fromLocationLevel, toLocationId, path);
    }

    private static List<LocationHistoryDescription> FindPath(NavigationMapGraphNode start, string toLocationId)
    {
        Dictionary<NavigationMapGraphNode, NavigationMapGraphNode?> parents = new() { [start] = null };
        Queue<NavigationMapGraphNode> queue = new([start]);
        while (queue.TryDequeue(out var node))
        {
            if (node.LocationLevel.Id == toLocationId)
            {
                List<LocationHistoryDescription> path = [];
                for (var step = node; step is not null; step = parents[step])
                    path.Insert(0, step.LocationLevel);
                return path;
            }

            foreach (var next in node.NextNodes)
            {
                if (parents.TryAdd(next, node))
                    queue.Enqueue(next);
            }
        }

        return [];
    }
}
