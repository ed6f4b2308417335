/*
 * Makes lakes, then lays a river and its tributaries along the sides of regions. GenerateRiver
 * picks the start, at a lake or else on the border; GenerateRiverFlowIn finds the path, places its
 * points and may call itself for a tributary one level higher. The distances to rivers kept at
 * each corner steer later tributaries and the walls. TryPlaceBridgePoints runs once roads exist
 * and reads the course that PlaceRiverPoints has stored on the sides.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Selection;

namespace Murvel.Model.Places;

/// <summary>Lakes, rivers and bridges.</summary>
public sealed partial class VoronoiGenLayer
{
    public const string RiverPointsGroup = "river";
    public const string BridgePointsGroup = "river_bridges";

    private const float MaxLakeShare = 0.4f;
    /// <summary>
    /// The share of a side's length by which its middle is moved at most: 3 metres on a side of 20.
    /// </summary>
    private const float MaxRiverBend = 0.15f;

    /// <summary>The lakes form one cluster.</summary>
    private static void GenerateLakes(LocationGenContext ctx, Voronoi voronoi)
    {
        // The upper bound is exclusive: 20 regions give 0 to 8 lakes.
        var count = ctx.Random.Range(0, (int)MathF.Round(voronoi.Regions.Count * MaxLakeShare) + 1);
        for (var i = 0; i < count; i++)
        {
            var shore = voronoi.Regions.FindAll(region => i == 0 || (region.lake == 0 && region.regions.Exists(other => other.lake > 0)));
            ctx.Random.Choice(shore).lake = 1;
        }
    }

    private static void PlaceRiverPoints(LocationGenContext ctx, List<Vertex> river)
    {
        var corners = river.ConvertAll(vertex => (Point: vertex.p, Vertex: (Vertex?)vertex));
        // A river that starts inland begins right at its corner; one that starts on the border is
        // drawn out beyond it. The last corner is on the border in either case.
        if (river[0].distToBorder == 0)
            corners.Insert(0, (Beyond(river[0], river[1]), null));
        corners.Add((Beyond(river[^1], river[^2]), null));

        List<Vector2> course = [corners[0].Point];
        foreach (var ((a, from), (b, to)) in corners.Zip(corners.Skip(1)))
        {
            var (bend, side) = (ctx.Random.value, ctx.Random.value > 0.5f ? -1 : 1);
            var way = b - a;
            var middle = a + way * 0.5f + side * new Vector2(way.Y, way.X) * bend * MaxRiverBend;
            course.AddRange(middle, b);
            // The stretches beyond the border follow no side, and their null end keeps them out.
            if (from != null && to != null)
                from.GetEdgeTo(to).RiverPoints = [a, middle, b];
        }

        // All rivers share one group, so LastPoint shows where each one ends.
        ctx.TempGenPoint.GetOrCreate(RiverPointsGroup).AddRange(course.Select((point, index) =>
            new TempGenPointResult(point.ToV3(), TempGenPointResult.FromStart) { LastPoint = index == course.Count - 1 }));

        Vector2 Beyond(Vertex end, Vertex before) => end.p + GeometryFunctions.Unit(end.p - before.p) * Overhang(ctx);
    }

    /// <summary>Marks where half a road meets the river along its side, with the x axis across the river.</summary>
    private static bool TryPlaceBridgePoints(LocationGenContext ctx, Edge crossedEdge, Vector2 p0, Vector2 p1)
    {
        var course = crossedEdge.RiverPoints;
        for (var i = 1; i < course.Count; i++)
        {
            if (!GeometryFunctions.AreSectionsCrossed(p0, p1, course[i - 1], course[i], out var crossing))
                continue;

            var yaw = GeometryFunctions.YawAlong(crossedEdge.p1.p - crossedEdge.p0.p) + 90;
            ctx.TempGenPoint.GetOrCreate(BridgePointsGroup).Add(new TempGenPointResult(crossing.ToV3()) { Rot = Euler.Yaw(yaw) });
            return true;
        }

        return false;
    }

    private bool GenerateRiver(LocationGenContext ctx, Voronoi voronoi)
    {
        if (RiverChances.Count == 0 || ctx.Random.value >= RiverChances[0])
            return false;

        // If the river finds no way from this lake, there is none: the corners on the border
        // aren't tried.
        if (voronoi.Vertices.Find(vertex => vertex.distToBorder >= 1 && vertex.AnyLake) is { } shore)
            return GenerateRiverFlowIn(ctx, voronoi, shore, 1);

        var springs = voronoi.Vertices.FindAll(vertex => vertex.distToBorder == 0 && vertex.regions.Count == 2);
        return springs.Count > 0 && GenerateRiverFlowIn(ctx, voronoi, ctx.Random.Choice(springs), 1);
    }

    private bool GenerateRiverFlowIn(LocationGenContext ctx, Voronoi voronoi, Vertex startVertex, int riverType)
    {
        List<Vertex> river = [];
        if (!TryGenerateRiverPath(startVertex, river, riverType, voronoi))
            return false;

        PlaceRiverPoints(ctx, river);
        // Level n takes its chance from index n - 1, so index riverType belongs to the next level.
        // The cap keeps levels within the DistToRivers array.
        var canBranch = river.Count >= 3 && riverType < Math.Min(RiverChances.Count, Vertex.MaxRiverLevel);
        // The draw leaves out index 0, the start. This river stands even if its tributary finds no
        // way.
        if (canBranch && ctx.Random.value < RiverChances[riverType])
            GenerateRiverFlowIn(ctx, voronoi, river[ctx.Random.Range(1, river.Count)], riverType + 1);
        return true;
    }

    /// <summary>Follows sides to the border, keeping clear of lakes and of the rivers before it.</summary>
    private bool TryGenerateRiverPath(Vertex startVertex, List<Vertex> river, int riverType, Voronoi voronoi)
    {
        Reach(startVertex);
        do
        {
            var last = river[^1];
            // Takes the first corner that fits and never turns back. Corners already joined by the
            // river count as AnyRiver, so it can't close a ring, and the sum above 0 forbids a
            // step from one border corner to another.
            var next = last.vertices.Find(vertex => !vertex.AnyLake && !vertex.AnyRiver && vertex.distToBorder + last.distToBorder > 0
                && vertex.MinDistToRiver(riverType - 1) > 1.5f * MaxRiverSize);
            if (next == null)
            {
                foreach (var vertex in river)
                    vertex.DistToRivers[riverType] = Vertex.FarFromRivers;
                foreach (var (from, to) in river.Zip(river.Skip(1)))
                    from.GetEdgeTo(to).River = 0;
                return false;
            }

            Reach(next);
            last.GetEdgeTo(next).River = riverType;
        }
        while (river[^1].distToBorder != 0);

        return true;

        void Reach(Vertex reached)
        {
            river.Add(reached);
            // Keeps the smallest distance to the corners reached so far on this level.
            foreach (var vertex in voronoi.Vertices)
                vertex.DistToRivers[riverType] = Math.Min(vertex.DistToRivers[riverType], Vector2.Distance(vertex.p, reached.p));
        }
    }
}
