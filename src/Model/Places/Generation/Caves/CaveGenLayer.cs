/*
 * Builds a cave in two stages: first paths through a graph of chunks, then, in CreateTileMap, the
 * cells and their bits. InnerPopulate digs the rules in their listed order, so that a later path
 * can start or end at markers left by an earlier one, then measures the result and places
 * landmarks. The vertices carry the state between the steps: markers, distance to the entrance,
 * hard level, rails and landmark. A rule for which no path is found is logged and passed over,
 * while one with impossible lengths throws.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Selection;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A child of a cave layer, which the layer doesn't place.</summary>
[TypeKey<GenNodeComponent>("cave_ch")]
public sealed class CaveGenLayerChild(GenNode node) : GenLayerChild(node);

/// <summary>Digs corridors through the location's chunks and leaves a map of walls for the tiles layers after it.</summary>
[TypeKey<GenNodeComponent>("cave")]
public sealed partial class CaveGenLayer(RawNode descrNode, GenNode node) : GenLayer<CaveGenLayerChild>(descrNode, node)
{
    /// <summary>In vertices; the search tries every way, so its cost grows steeply with the length.</summary>
    private const int LongestPath = 20;

    public IReadOnlyList<CaveCreatePathArgs> CreatePathArgses { get; } =
        descrNode.GetNodeList("CreatePathArgses").ConvertAll(rule => new CaveCreatePathArgs(rule));

    /// <summary>Rails run from the entrance to the deepest dead end.</summary>
    public bool Rails { get; } = descrNode.GetBool("Rails");

    public IReadOnlyList<CaveLandMarksGroup> LandMarksGroups { get; } =
        descrNode.GetNodeList("landmark_groups").ConvertAll(group => new CaveLandMarksGroup(group));

    public CaveLandMark? FindLmById(string? id) =>
        LandMarksGroups.SelectMany(group => group.Landmarks).FirstOrDefault(landmark => landmark.LandMarkId == id);

    protected override void InnerPopulate(LocationGenContext ctx, LayerPose pose)
    {
        var graph = ctx.CaveGraph = new CaveGraph(ctx.LocationInfo.ChunksGrid);
        foreach (var rule in CreatePathArgses.Where(rule => !rule.Disabled))
            CreatePath(ctx, graph, rule);

        // These steps depend on their order: hard levels and rails use the distance to the
        // entrance, and the tile map needs the rails and the landmarks.
        graph.UpdateDistToCross();
        CalcDistanceToEntrance(graph);
        CalcHardLevel(graph);
        var rails = Rails ? AddRails(graph) : [];
        AssignLandmarks(ctx, graph);
        CreateTileMap(ctx, graph, rails);
    }

    protected override void InnerValidate(ILocationValidationContext ctx)
    {
        base.InnerValidate(ctx);
        ctx.SetCaveGenLayer(this);
    }

    private static bool IsEntrance(CaveVertex vertex) => vertex.VertexMarker == CaveVertex.EntranceMarker;

    /// <summary>
    /// Tries the admitted starts in random order and opens the first path that Dig completes; until
    /// then the graph is unchanged.
    /// </summary>
    private static void CreatePath(LocationGenContext ctx, CaveGraph graph, CaveCreatePathArgs rule)
    {
        if (rule.MinPathLength > rule.MaxPathLength || rule.MinPathLength < 2 || rule.MaxPathLength > LongestPath)
            throw new ArgumentException($"a path is 2 to {LongestPath} vertices long", nameof(rule));

        foreach (var start in ctx.Shuffled(graph.VerticesEnumerable).Where(rule.IsStart))
        {
            List<CaveVertex> path = [start];
            if (Dig(ctx, rule, path))
            {
                Open(path, rule);
                return;
            }
        }

        ctx.LogWaning("CreatePath: failed! Comment:" + rule.Comment);
    }

    /// <summary>Lengthens the path depth first through untouched rock until it reaches an end.</summary>
    private static bool Dig(LocationGenContext ctx, CaveCreatePathArgs rule, List<CaveVertex> path)
    {
        // The length that the path would have with the next vertex, start included. With both
        // limits at 2, only a direct neighbour that is an end will do.
        var length = path.Count + 1;
        foreach (var next in ctx.Shuffled(path[^1].Vertices))
        {
            // Tested before the check for dug rock, because a rule with end markers may end on an
            // earlier path.
            if (length >= rule.MinPathLength && length <= rule.MaxPathLength && rule.IsEnd(next))
            {
                path.Add(next);
                return true;
            }

            if (length >= rule.MaxPathLength || !rule.IsAny(next) || next.IsDug || path.Contains(next))
                continue;

            path.Add(next);
            if (Dig(ctx, rule, path))
                return true;
            // Backtracks, so that a failed call leaves the path as it got it.
            path.RemoveAt(path.Count - 1);
        }

        return false;
    }

    /// <summary>Markers that an earlier path has set stay.</summary>
    private static void Open(List<CaveVertex> path, CaveCreatePathArgs rule)
    {
        foreach (var edge in CaveGraph.VertexPath2EdgePath(path))
            edge.IsOpen = true;
        foreach (var vertex in path)
            vertex.PathMarker ??= OrNull(rule.PathMarker);
        // Leaves out both ends, so a path of 2 vertices gets no corridor marker.
        foreach (var vertex in path[1..^1])
            vertex.VertexMarker ??= OrNull(rule.CorridorMarker);
        path[0].VertexMarker ??= OrNull(rule.StartVertexMarker);
        path[^1].VertexMarker ??= OrNull(rule.EndVertexMarker);

        // An empty marker must become null, or it would block a later path from setting one.
        static string? OrNull(string marker) => marker == "" ? null : marker;
    }

    private static void CalcDistanceToEntrance(CaveGraph graph)
    {
        foreach (var (vertex, steps) in Graphs.Spread(graph.VerticesEnumerable.Where(IsEntrance), vertex => vertex.AvailableVertices))
            vertex.DistToEntr = steps;
    }

    private static void CalcHardLevel(CaveGraph graph)
    {
        foreach (var entrance in graph.VerticesEnumerable.Where(IsEntrance))
            entrance.HardLevel = 0;

        // The level goes by rank, not by distance: of 4 rooms, the nearest passes 0.25 to
        // GetHardLevel and the farthest 1.
        var rooms = graph.VerticesEnumerable.Where(v => !IsEntrance(v) && (v.Cross || v.DeadEnd)).OrderBy(v => v.DistToEntr).ToList();
        for (var i = 0; i < rooms.Count; i++)
            rooms[i].HardLevel = VoronoiGenLayer.GetHardLevel((i + 1f) / rooms.Count);
    }

    private static List<CaveVertex> AddRails(CaveGraph graph)
    {
        // First throws if the cave has no entrance at the border or, below, no dead end, so Rails
        // needs rules that dig both.
        var start = graph.VerticesEnumerable.First(vertex => IsEntrance(vertex) && vertex.Border);
        var end = graph.VerticesEnumerable.Where(vertex => vertex.DeadEnd).OrderByDescending(vertex => vertex.DistToEntr).First();
        var rails = CaveGraph.FindPath(start, end);
        foreach (var vertex in rails)
            vertex.Rails = true;
        return rails;
    }

    private void AssignLandmarks(LocationGenContext ctx, CaveGraph graph)
    {
        var random = ctx.Random;
        // Shared by all groups and shortened at each placement, so a vertex gets at most one
        // landmark here and earlier groups choose first.
        var free = random.Shuffle(graph.VerticesEnumerable.FindAll(vertex => vertex.IsDug));
        foreach (var group in LandMarksGroups)
        {
            // The upper end is exclusive, hence the + 1. The budget caps the group as a whole,
            // Left each kind in it.
            var budget = random.Range(group.MinAmount, group.MaxAmount + 1);
            var kinds = ctx.Shuffled(group.Landmarks
                .Where(kind => ctx.Conditions.Check(kind.Requirements, kind.ConstProperties))
                .Select(kind => (Kind: kind, Left: random.Range(kind.MinAmount, kind.MaxAmount + 1)))
                .Where(entry => entry.Left >= 1));
            // Each round spends budget or drops a kind, so the loop ends. With a budget of 3 and a
            // single kind with 2 left, at most two are placed.
            while (kinds.Count > 0 && free.Count > 0 && budget >= 1)
            {
                var index = random.Range(0, kinds.Count);
                var (kind, left) = kinds[index];
                var vertex = free.Find(kind.CheckVertex);
                if (vertex != null)
                {
                    vertex.LandMark = kind.LandMarkId;
                    free.Remove(vertex);
                    budget--;
                    ctx.OnItemPlaced(StatisticsItemType.Landmark, kind.LandMarkId, isSuccess: true);
                }

                if (vertex != null && left > 1)
                    kinds[index] = (kind, left - 1);
                else
                    kinds.RemoveAt(index);
            }
        }
    }
}
