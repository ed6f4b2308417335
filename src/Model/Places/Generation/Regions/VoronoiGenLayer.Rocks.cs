/*
 * Decides which sides carry a wall, and turns walls and border into lines of points.
 * GenerateCenterRocks only sets flags and must run after rivers and roads, which it reads; the
 * entrance and the border lines use the flags even if no inner wall is placed. PlaceCenterRocks
 * follows the flagged sides with WalkWall, while PlaceBorderRocks adds lines around the corners on
 * the border. Both write to point groups of the context.
 */
using System.Numerics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Places;

/// <summary>The lines along which walls of rock stand: between regions that no road joins, and along the border.</summary>
public sealed partial class VoronoiGenLayer
{
    /// <summary>The metres that walls keep from rivers.</summary>
    private float RiverClearance => (MaxRockSize + MaxRiverSize) * 0.5f * 1.5f;

    /// <summary>
    /// Moves p along the axis on which it lies farther from the origin: with an overhang of 32,
    /// (50, 20) becomes (82, 20).
    /// </summary>
    public static Vector2 GetOutsideRockPoint(LocationGenContext ctx, Vector2 p) =>
        p + GeometryFunctions.Unit(MathF.Abs(p.X) > MathF.Abs(p.Y) ? p with { Y = 0 } : p with { X = 0 }) * Overhang(ctx);

    private static void AddLine(List<TempGenPointResult> group, int alignment, params List<Vector2> corners)
    {
        group.AddRange(corners.SkipLast(1).Select(corner => new TempGenPointResult(corner.ToV3())));
        group.Add(new TempGenPointResult(corners[^1].ToV3(), alignment));
    }

    /// <summary>Follows a wall depth first; each of its branches becomes one line.</summary>
    private static void WalkWall(Vertex start, List<TempGenPointResult> group, HashSet<Vertex> visited, int firstAlignment)
    {
        // The stack is the way back to the start. For a wall A-B-C with a fork B-D, the lines are
        // A, B, C and then B, D: on the way back, B enters the emptied path and so begins the next
        // branch.
        var stack = new Stack<Vertex>([start]);
        visited.Add(start);
        var alignment = firstAlignment;
        List<Vector2> path = [];
        while (stack.TryPeek(out var vertex))
        {
            path.Add(vertex.p);
            if (vertex.vertices.Find(other => !visited.Contains(other) && vertex.GetEdgeTo(other).CenterRocks) is { } next)
            {
                stack.Push(next);
                visited.Add(next);
                continue;
            }

            if (path.Count > 1)
            {
                AddLine(group, alignment, path);
                alignment = TempGenPointResult.FromStart;
            }

            path.Clear();
            stack.Pop();
        }
    }

    private void GenerateCenterRocks(Voronoi voronoi)
    {
        foreach (var edge in voronoi.Edges)
        {
            // Links keep a side free just as tree roads do. With rocks 6 and rivers 10 wide, the
            // stored river distance of both ends must exceed 12.
            edge.CenterRocks = !edge.IsBorder && edge.CrossedRoad == null
                && edge.vertices.TrueForAll(end => end.MinDistToRiver(Vertex.MaxRiverLevel) > RiverClearance && !end.AnyLake);
        }
    }

    private void PlaceCenterRocks(Voronoi voronoi, LocationGenContext ctx)
    {
        var group = ctx.TempGenPoint.GetOrCreate(CenterRocksPointsGroup);
        HashSet<Vertex> visited = [];
        foreach (var vertex in voronoi.Vertices.Where(vertex => vertex.distToBorder == 0 && vertex.AnyCenterRocks))
        {
            WalkWall(vertex, group, visited, TempGenPointResult.FromStart);
            AddLine(group, TempGenPointResult.FromStart, vertex.p, GetOutsideRockPoint(ctx, vertex.p));
        }

        // Walls that weren't reached from the border start at a loose end, a corner with a single
        // wall side.
        foreach (var vertex in voronoi.Vertices)
        {
            if (!visited.Contains(vertex) && vertex.edges.Count(edge => edge.CenterRocks) == 1)
                WalkWall(vertex, group, visited, TempGenPointResult.Centered);
        }
    }

    /// <summary>From each corner on the border towards the middles of its sides, where an opening stays for the spawn points.</summary>
    private void PlaceBorderRocks(Voronoi voronoi, LocationGenContext ctx)
    {
        var plain = ctx.TempGenPoint.GetOrCreate(BorderRocks1PointsGroup);
        var atWalls = ctx.TempGenPoint.GetOrCreate(BorderRocks2PointsGroup);
        var opening = MaxRockSize * 0.5f;
        foreach (var vertex in voronoi.Vertices)
        {
            if (vertex.distToBorder > 0 || vertex.MinDistToRiver(Vertex.MaxRiverLevel) < RiverClearance || vertex.AnyLake)
                continue;

            // With MaxRockSize 8 the opening is 4: if the middle is 10 from the corner, the line
            // stops 3 before the middle. A side whose middle is nearer than 4 gets no line.
            var ends = vertex.edges.Where(edge => edge.IsBorder).Take(2)
                .Where(edge => Vector2.Distance(vertex.p, edge.Center) >= opening)
                .Select(edge => edge.Center + GeometryFunctions.Unit(vertex.p - edge.Center) * (opening - 1))
                .ToList();
            var group = vertex.AnyCenterRocks ? atWalls : plain;
            if (ends is [var first, var second])
                AddLine(group, TempGenPointResult.Centered, first, vertex.p, second);
            else if (ends is [var only])
                AddLine(group, TempGenPointResult.FromStart, vertex.p, only);
        }
    }
}
