/*
 * Builds a graph of levels once, at construction, and answers path questions with breadth-first
 * searches over it. FindPathGlobalCache keeps one result per target id and hands it to FindPath,
 * which returns early if the question is unchanged and otherwise runs Search and copies the way
 * into the result. The searches share one working session, which has to be cleared before the next
 * begins. Links ignore requirements and player level, so a way may pass through a route that is
 * closed to the player.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>Finds the way with the fewest moves to a location, so that quests can point at the right exit.</summary>
public sealed class NavigationMapPathfinder(References references)
{
    private readonly NavigationMapGraph _graph = MakeGraph(references);
    private readonly NavigationMapSearchSession _query = new();

    /// <summary>The latest answer for each target.</summary>
    private readonly Dictionary<string, NavigationMapSearchResult> _globalCache = [];

    public static NavigationMapGraph MakeGraph(References references)
    {
        var graph = new NavigationMapGraph();
        foreach (var place in references.GlobalMapLocations.Values)
        {
            foreach (var level in place.Levels)
            {
                var node = new NavigationMapGraphNode(place, level);
                graph.Nodes.Add(node);
                foreach (var route in references.NavigationMapRoutes.Values)
                {
                    if (route.Location == place && route.GetTargetLocation() == level)
                        graph.RouteToNode[route] = node;
                }
            }
        }

        // Linking waits until all nodes exist, because LinkExits finds its targets in RouteToNode,
        // which the loop above has to fill first.
        foreach (var node in graph.Nodes)
            LinkExits(graph, node);
        return graph;
    }

    public NavigationMapGraphNode? FindNode(GlobalMapLocationDescription globalLocation, LocationHistoryDescription locationLevel) =>
        _graph.Nodes.Find(node => node.GlobalLocation == globalLocation && node.LocationLevel == locationLevel);

    /// <summary>Asking again from the same level costs only a comparison.</summary>
    /// <param name="toLocationId">The id of a level, not of a map location.</param>
    /// <returns>It changes with the next search for the same target from elsewhere.</returns>
    public NavigationMapSearchResult FindPathGlobalCache(
        GlobalMapLocationDescription fromGlobalLocation, LocationHistoryDescription fromLocationLevel, string toLocationId)
    {
        // Null on the first question about a target; FindPath then creates the result through the
        // ref, and it is stored below.
        var result = _globalCache.GetValueOrDefault(toLocationId);
        FindPath(fromGlobalLocation, fromLocationLevel, toLocationId, ref result);
        return _globalCache[toLocationId] = result;
    }

    /// <param name="result">An earlier one is used again.</param>
    public void FindPath(
        GlobalMapLocationDescription fromGlobalLocation, LocationHistoryDescription fromLocationLevel, string toLocationId,
        [NotNull] ref NavigationMapSearchResult? result)
    {
        result ??= new NavigationMapSearchResult();
        if (result.CheckEqual(fromGlobalLocation, fromLocationLevel, toLocationId))
            return;

        // Runs before the start is looked up, so an unknown start is remembered too, with an empty
        // path. SetPath only appends and relies on the path being cleared here.
        result.Restart(fromGlobalLocation, fromLocationLevel, toLocationId);
        if (FindNode(fromGlobalLocation, fromLocationLevel) is not { } start)
            return;

        Search(start, toLocationId);
        result.SetPath(_query.Result);
        // The levels have been copied by now. A node left in Visited would be skipped by the next
        // search.
        _query.Clear();
    }

    private static void LinkExits(NavigationMapGraph graph, NavigationMapGraphNode node)
    {
        // A level without a latest version gets no exits, yet other levels can still lead to it.
        if (node.LocationLevel.LastVersionLocation is not { } location)
            return;

        foreach (var route in location.NotedRoutes)
        {
            if (graph.RouteToNode.TryGetValue(route, out var target) && target != node)
                node.NextNodes.Add(target);
        }

        if (location.LeaveBorder?.Route is { } border && graph.RouteToNode.TryGetValue(border, out var beyond)
            && beyond != node && !node.NextNodes.Contains(beyond))
            node.NextNodes.Add(beyond);
    }

    private void Search(NavigationMapGraphNode start, string toLocationId)
    {
        _query.Visited.Add(start);
        _query.Queue.Enqueue(start);
        while (_query.Queue.TryDequeue(out var node))
        {
            if (node.LocationLevel.Id == toLocationId)
            {
                // The start has no entry in Parent, so the walk back ends there. For a way A, B, C
                // this adds C, B, A, and SetPath turns it round; if the start is the target, it is
                // the only one added.
                for (var step = node; step is not null; step = _query.Parent.GetValueOrDefault(step))
                    _query.Result.Add(step);
                return;
            }

            foreach (var next in node.NextNodes)
            {
                // Nodes are marked when queued, not when taken out, so one reached by two exits
                // keeps its first parent, which lies on a shortest way, and Parent.Add meets no
                // duplicate key.
                if (!_query.Visited.Add(next))
                    continue;

                _query.Parent.Add(next, node);
                _query.Queue.Enqueue(next);
            }
        }
    }
}
