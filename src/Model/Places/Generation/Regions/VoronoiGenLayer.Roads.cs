/*
 * Joins the regions with roads and derives the entrance, hard levels and spawn points from them.
 * GenerateRoads grows a tree from a random border region, links the regions it missed, may link
 * dead ends, and then sets each region's road centre. GenerateEntrance reads the wall flags, which
 * must be set between the two, and its side is where CalcRegionsHardLevel starts along the tree.
 * PlaceNpcSpawnPoints and PlaceRoads come later, as they look for the entrance mark.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Selection;

namespace Murvel.Model.Places;

/// <summary>Roads, the entrance, hard levels and spawn points.</summary>
public sealed partial class VoronoiGenLayer
{
    private const int MaxBranches = 2;

    /// <summary>The shares of all regions, counted from the entrance, at which the next hard level begins.</summary>
    public static IReadOnlyList<float> HardLevelLimits { get; } = [0.0001f, 0.45f, 0.8f];

    /// <summary>
    /// Counts the limits already reached: a share of 0 gives 0, 0.3 gives 1, 0.5 gives 2 and 0.9
    /// gives 3.
    /// </summary>
    public static int GetHardLevel(float share) => HardLevelLimits.Count(limit => limit <= share);

    private static void CalcRegionsHardLevel(Voronoi voronoi, Edge entrance)
    {
        // Regions that no tree road reaches keep -1, lakes among them.
        foreach (var region in voronoi.Regions)
            region.distToEntrance = region.hardLevel = -1;

        var reached = Graphs.Spread(
            entrance.regions, region => region.Roads.Where(road => road.Type == RoadType.Tree).SelectMany(road => road.Regions));
        // The share is the place in the walk divided by the number of all regions, unreached ones
        // included. With 20 regions, index 0 has level 0, 1 to 8 have level 1, 9 to 15 level 2 and
        // later ones level 3.
        foreach (var (index, (region, steps)) in reached.Index())
            (region.distToEntrance, region.hardLevel) = (steps, GetHardLevel((float)index / voronoi.Regions.Count));
    }

    /// <summary>Its x axis points into the location.</summary>
    private static void PlaceSpawnPoint(Edge edge, VoronoiGenLayerChild? spawnItem, LocationGenContext ctx) =>
        spawnItem?.Node.Place(ctx, edge.Center.ToV3(), Euler.Yaw(GeometryFunctions.YawAlong(edge.regions[0].center - edge.Center)));

    /// <summary>Stretches one piece from point to point.</summary>
    private static void PlaceRoad(LocationGenContext ctx, VoronoiGenLayerChild roadItem, Vector2 p0, Vector2 p1)
    {
        ctx.DrawDebugLine(p0, p1);
        ctx.DrawDebugPoint(p0);
        ctx.DrawDebugPoint(p1);
        // Only the x axis stretches: a distance of 12 and a piece of length 4 give a scale of 3.
        var scale = new Vector3(Vector2.Distance(p0, p1) / roadItem.Node.Size.X, 1, 1);
        roadItem.Node.Place(ctx, scale, ((p0 + p1) / 2).ToV3(), Euler.Yaw(GeometryFunctions.YawAlong(p1 - p0)), ctx.NextUniqueId());
    }

    /// <summary>
    /// A null side compares as false, so regions without a common side count as closed to each
    /// other.
    /// </summary>
    private bool IsWide(Edge? edge) => edge?.Magnitude > MaxRockSize;

    /// <summary>The neighbours that a road can lead to.</summary>
    private IEnumerable<Region> OpenNeighbours(Region region) =>
        region.regions.Where(other => other.lake == 0 && IsWide(region.GetEdgeTo(other)));

    private void GenerateRoads(LocationGenContext ctx, Voronoi voronoi)
    {
        var starts = voronoi.Regions.FindAll(region => region.distToBorder == 0 && region.lake == 0);
        if (starts.Count == 0)
            throw new LocationGenerationException("can not get start region for road generation");

        GrowRoadTree(voronoi, ctx, ctx.Random.Choice(starts));
        RemoveClosedRegions(voronoi);
        if (IsConnectDeadEnds)
            ConnectDeadEnds(voronoi, ctx);

        // Has to wait for the last road, links included. By now each region has one, so gates
        // isn't empty. With a single gate at (10, 0) and center2 at (0, 0), the road centre is (5,
        // 0).
        foreach (var region in voronoi.Regions)
        {
            var gates = region.edges.Where(edge => edge.CrossedRoad != null).Select(edge => edge.Center).ToList();
            region.roadCenter = region.center2 + (GeometryFunctions.Mean(gates) - region.center2) * 0.5f;
        }
    }

    private void GrowRoadTree(Voronoi voronoi, LocationGenContext ctx, Region startRegion)
    {
        // Serves both as the queue and as the record of regions already taken. The loop goes on
        // while regions are added, and as none is taken twice, the roads form no ring.
        List<Region> reached = [startRegion];
        for (var i = 0; i < reached.Count; i++)
        {
            foreach (var next in ctx.Shuffled(OpenNeighbours(reached[i]).Except(reached)).Take(MaxBranches))
            {
                reached.Add(next);
                voronoi.AddRoad(reached[i], next);
            }
        }
    }

    /// <summary>Links every region that the tree has missed, lakes included, to its least busy neighbour.</summary>
    private void RemoveClosedRegions(Voronoi voronoi)
    {
        var closed = voronoi.Regions.FindAll(region => region.Roads.Count == 0);
        while (closed.Count > 0)
        {
            foreach (var region in closed)
            {
                if (OpenNeighbours(region).Where(other => other.Roads.Count > 0).MinBy(other => other.Roads.Count) is { } partner)
                    voronoi.AddRoad(region, partner, RoadType.Link);
            }

            // A region may have to wait until its neighbour is linked, hence the repeated passes.
            // A pass that links nothing would only repeat itself, for example when a lake touches
            // nothing but lakes.
            if (closed.RemoveAll(region => region.Roads.Count > 0) == 0)
                throw new LocationGenerationException("can't remove closed region");
        }
    }

    private void ConnectDeadEnds(Voronoi voronoi, LocationGenContext ctx)
    {
        foreach (var deadEnd in ctx.Random.Shuffle(voronoi.Regions.FindAll(region => region.Roads.Count == 1)))
        {
            // An earlier turn of this loop may have linked the region already.
            if (deadEnd.Roads is not [var road])
                continue;

            var others = OpenNeighbours(deadEnd).Except(road.Regions).Where(other => other.Roads.Count == 1).ToList();
            if (others.Count > 0)
                voronoi.AddRoad(deadEnd, ctx.Random.Choice(others), RoadType.Link);
        }
    }

    /// <summary>Prefers a side that no wall touches.</summary>
    private Edge GenerateEntrance(Voronoi voronoi, LocationGenContext ctx)
    {
        // A single region means a side on the border. It needs a tree road, because the hard
        // levels spread along those from here.
        var sides = voronoi.Edges
            .Where(edge => edge.regions is [{ lake: 0 } region] && IsWide(edge) && region.Roads.Exists(road => road.Type == RoadType.Tree))
            .ToLookup(edge => edge.p0.AnyCenterRocks || edge.p1.AnyCenterRocks);
        var entrance = ctx.Shuffled(sides[false]).Concat(ctx.Shuffled(sides[true])).FirstOrDefault()
            ?? throw new LocationGenerationException("no edges are valid for entrance");
        entrance.Entrance = 1;
        PlaceSpawnPoint(entrance, ChildrenOf(VoronoiItemType.SpawnPoint).FirstOrDefault(), ctx);
        return entrance;
    }

    private void PlaceNpcSpawnPoints(Voronoi voronoi, LocationGenContext ctx)
    {
        var spawnItem = ChildrenOf(VoronoiItemType.EventNpcSpawnPoint).FirstOrDefault();
        foreach (var edge in voronoi.Edges.Where(edge => edge.IsBorder && IsWide(edge) && edge.Entrance != 1))
            PlaceSpawnPoint(edge, spawnItem, ctx);
    }

    private void PlaceRoads(Voronoi voronoi, LocationGenContext ctx)
    {
        if (ChildrenOf(VoronoiItemType.Road) is not [var roadItem, ..])
            return;

        // Each road becomes two pieces that meet in the middle of the crossed side; links get
        // none.
        foreach (var road in voronoi.Roads.Where(road => road.Type == RoadType.Tree))
            foreach (var region in road.Regions)
                PlaceRoad(ctx, roadItem, region.roadCenter, road.CrossedEdge.Center);
        foreach (var edge in voronoi.Edges.Where(edge => edge.Entrance == 1))
            PlaceRoad(ctx, roadItem, edge.Center, edge.regions[0].roadCenter);
    }
}
