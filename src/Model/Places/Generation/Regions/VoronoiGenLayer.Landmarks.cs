/*
 * Gives landmarks to some regions and then picks biomes. CalcLandmarkPositions stores each
 * region's freest spot and the distance value there; GenerateLandmarksFromGroup then offers
 * landmarks to regions still without one, group after group, with one shared set of exclude
 * groups. Biomes come last, because a landmark may dictate the biome of its region. Both go
 * through PlaceInRegion, which exposes the region in the context while its node is placed.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Selection;

namespace Murvel.Model.Places;

/// <summary>What fills the regions: a landmark in some, a biome in all.</summary>
public sealed partial class VoronoiGenLayer
{
    private const int LandmarkTries = 20;

    /// <summary>The share of a region's size over which a landmark may stray from its freest spot.</summary>
    private const float LandmarkSpread = 0.15f;

    private static void CalcLandmarkPositions(Voronoi voronoi, LocationGenContext ctx)
    {
        ctx.ObjectGrid.RecalcDistanceField();
        var (grid, distances) = (ctx.ObjectGrid.Tr, ctx.ObjectGrid.DistanceField);
        foreach (var region in voronoi.Regions)
        {
            var (first, last) = (grid.World2Grid(region.lb.ToV3(), isClamped: true), grid.World2Grid(region.rt.ToV3(), isClamped: true));
            var (best, spot) = (-1f, Vector2.Zero);
            for (var x = first.X; x <= last.X; x++)
                for (var y = first.Y; y <= last.Y; y++)
                {
                    if (distances[x, y] > best && grid.Grid2World((x, y)).xz() is var cell
                        && GeometryFunctions.IsPointInConvexPolygon(region.Polygon, cell))
                        (best, spot) = (distances[x, y], cell);
                }

            // Without a free cell inside the region, best is 0 or still -1: the spot falls back to
            // the mean of the corners, and the low value keeps out landmarks that need room.
            region.lmPosition = best > 0 ? spot : region.center2;
            region.DistanceFieldInLmPosition = best;
        }
    }

    private static void GenerateLandmarksFromGroup(Voronoi voronoi, LocationGenContext ctx, LandmarkGroup group, HashSet<int> excludeGroup)
    {
        if (!ctx.Conditions.Check(group.Requirements, group.ConstProperties))
            return;

        // An item is in the pool Count times and each copy is drawn at most once: counts of 3 and
        // 1 make a pool of 4.
        var pool = ctx.Shuffled(group.LandMarks
            .Where(item => ctx.Conditions.Check(item.Requirements, item.ConstProperties))
            .Where(item => !excludeGroup.Contains(item.VoronoiLandmarkExludeGroup))
            .SelectMany(item => Enumerable.Repeat(item, item.Count)));
        // The upper bound is exclusive, so 2 and 4 give 2 to 4 attempts. A maximum below the
        // minimum means one attempt per copy in the pool.
        var attempts = group.MaxAttempts >= group.MinAttempts ? ctx.Random.Range(group.MinAttempts, group.MaxAttempts + 1) : pool.Count;

        // The tightest region that fits is tried first, which keeps the roomy ones for larger landmarks.
        var free = voronoi.Regions.Where(region => region.Landmark == null).OrderBy(region => region.DistanceFieldInLmPosition).ToList();
        // A failed chance or a landmark without a home uses up an attempt too, but doesn't count
        // towards the limit. A limit below 1 means no limit.
        for (var placed = 0; attempts > 0 && pool.Count > 0 && free.Count > 0 && (group.Limit < 1 || placed < group.Limit); attempts--)
        {
            var item = pool[^1];
            pool.RemoveAt(pool.Count - 1);
            if (ctx.Random.value >= item.SpawnChance)
                continue;

            // PlaceLandmark has to be the last condition, since it places the node as soon as it
            // finds a pose. A landmark with MinBBSize 10 needs a distance value of at least 5.
            var home = free.Find(region => region.DistanceFieldInLmPosition >= item.LmNode.MinBBSize * 0.5f
                && region.CheckRestrictions(item.VoronoiRestrictions) && PlaceLandmark(ctx, region, item));
            ctx.OnItemPlaced(StatisticsItemType.Landmark, item.LmNode.Name, home != null);
            if (home == null)
            {
                ctx.LogWaning("lm isn't placed: lm:" + item.LmNode.Name);
                continue;
            }

            home.Landmark = item;
            free.Remove(home);
            placed++;
            // Exclude groups above 0 are exclusive: the set bars them from later landmark groups,
            // and the removal clears the rest of this pool, further copies of the same item
            // included.
            if (item.VoronoiLandmarkExludeGroup > 0)
            {
                excludeGroup.Add(item.VoronoiLandmarkExludeGroup);
                pool.RemoveAll(other => other.VoronoiLandmarkExludeGroup == item.VoronoiLandmarkExludeGroup);
            }
        }
    }

    private static bool PlaceLandmark(LocationGenContext ctx, Region region, VoronoiLandmark item)
    {
        for (var i = 0; i < LandmarkTries; i++)
        {
            var stray = new Vector2(ctx.Random.value, ctx.Random.value) - new Vector2(0.5f);
            // The stray lies between -0.5 and 0.5, so in a region 40 wide the spot moves by at
            // most 40 * 0.5 * 0.15 = 3 to either side.
            var spot = (region.rt - region.lb) * stray * LandmarkSpread + region.lmPosition;
            ctx.DrawDebugPoint(spot);
            var rot = Euler.Yaw(ctx.Random.Range(0f, 360f));
            if (item.LmNode.CanPlace(ctx, Vector3.One, spot.ToV3(), rot, ObjectSimpleGrid.Occupied))
            {
                PlaceInRegion(ctx, region, item.LmNode, spot, rot);
                return true;
            }
        }

        return false;
    }

    private static void PlaceInRegion(LocationGenContext ctx, Region region, GenNode node, Vector2 spot, Quaternion rot)
    {
        ctx.CurrentVoronoiRegion = region;
        node.Place(ctx, spot.ToV3(), rot);
        ctx.CurrentVoronoiRegion = null;
    }

    private void GenerateLandMarks(Voronoi voronoi, LocationGenContext ctx)
    {
        CalcLandmarkPositions(voronoi, ctx);
        HashSet<int> excludeGroup = [];
        foreach (var group in LandMarksGroups)
            GenerateLandmarksFromGroup(voronoi, ctx, group, excludeGroup);
        Node.Nodes.FirstOrDefault(child => child.IsLandmarkSetting)?.Place(ctx, Vector3.One, Vector3.Zero, Quaternion.Identity, "");
    }

    private void GenerateBioms(Voronoi voronoi, LocationGenContext ctx)
    {
        var biomes = ChildrenOf(VoronoiItemType.Biom);
        foreach (var region in voronoi.Regions)
        {
            // A biome named by the landmark is taken without a check of its restrictions.
            // Otherwise the first that fits in a fresh shuffle wins, and if none fits, the region
            // stays without one.
            region.Biom = region.Landmark is { VoronoiLandmarkBiom: not "" and var name }
                ? ctx.ItemsByNames[name].GetComponent<VoronoiGenLayerChild>()
                : ctx.Random.Shuffle(biomes).Find(biome => region.CheckRestrictions(biome.VoronoiRestrictions));
            if (region.Biom != null)
                PlaceInRegion(ctx, region, region.Biom.Node, region.center, Quaternion.Identity);
        }
    }
}
