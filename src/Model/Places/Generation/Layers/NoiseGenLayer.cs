/*
 * Draws a pool of children by weight, lists the grid cells where they may go, then tries to place
 * each drawn child on a random listed cell. The list and the cell values belong to the shared
 * object grid: a usable cell holds its own index in the list, and a tested cell that can't be used
 * is marked as excluded. InnerPopulate therefore fills the list before placing and clears it at
 * the end, and no second noise layer may run in between.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;
using Murvel.Shared.Selection;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Scatters its children over the free cells of its zones, inside the current region or cave vertex if there is one.</summary>
[TypeKey<GenNodeComponent>("noise")]
public sealed class NoiseGenLayer(RawNode descrNode, GenNode node) : GenLayer<NoiseGenLayerChild>(descrNode, node)
{
    private const string NestedError = "nested NoiseLayers aren't supported";
    private const int Attempts = 10;
    private const float Jitter = 0.4f;
    private const float ZoneHeight = 99;

    /// <summary>
    /// The least number of draws for the pool; MaxItemsMax is the greatest, itself included. Fewer
    /// items may end up placed.
    /// </summary>
    public int MaxItemsMin { get; } = descrNode.GetInt("max_items_min");

    public int MaxItemsMax { get; } = descrNode.GetInt("max_items_max");

    public bool SpawnBigItemsBefore { get; } = descrNode.GetBool("spawn_big_items_before");

    /// <summary>Rectangles in the layer's space, each as centre x, centre z, width and depth. Without any, the whole grid.</summary>
    public IReadOnlyList<Vector4> IncludeZones { get; } = descrNode.GetVector4List("include_zones");

    /// <summary>
    /// In the same form as IncludeZones; where both cover a cell, the exclusion wins.
    /// </summary>
    public IReadOnlyList<Vector4> ExcludeZones { get; } = descrNode.GetVector4List("exclude_zones");

    /// <summary>The least distance from what was there before this layer, in cells.</summary>
    public float MinDistanceField { get; } = descrNode.GetFloat("MinDistanceField");

    protected override void InnerPopulate(LocationGenContext ctx, LayerPose pose)
    {
        var pool = WeightedGenLayerChild.GetItemsPool(ctx, Children, MaxItemsMin, MaxItemsMax);
        if (pool.Count == 0)
            return;

        InitFreeSpace(ctx, pose);
        // Large items get their cells while there is the most room. The sort is stable, so items
        // of equal Square keep the order in which they were drawn.
        if (SpawnBigItemsBefore)
            pool = [.. pool.OrderByDescending(child => child.Node.Square)];

        var cells = ctx.ObjectGrid.FreeSpaceForLayer;
        for (var i = 0; i < pool.Count && cells.Count > 0; i++)
            PlaceItem(ctx, pool[i], pose.Position.Y);
        // InitFreeSpace refuses to start while cells are listed, so the next noise layer depends
        // on this.
        cells.Clear();
    }

    protected override void InnerValidate(ILocationValidationContext ctx)
    {
        base.InnerValidate(ctx);
        // Reports at validation what InitFreeSpace throws for during a run.
        if (ctx.CheckOtherTypeInTrace(typeof(NoiseGenLayer), this))
            ctx.LogError(NestedError);
    }

    /// <summary>
    /// Leaves the child out after ten rejected attempts, without a message. Each attempt draws
    /// cell, offset, yaw and scale in this order, and a change to that order changes the layouts of
    /// existing seeds. An id is taken only on success.
    /// </summary>
    private static void PlaceItem(LocationGenContext ctx, NoiseGenLayerChild child, float height)
    {
        var (random, grid) = (ctx.Random, ctx.ObjectGrid);
        for (var attempt = 0; attempt < Attempts; attempt++)
        {
            var cell = grid.Tr.Grid2World(random.Choice(grid.FreeSpaceForLayer));
            // Lies between -0.2 and 0.2 and is the same for both axes, so items shift along a
            // diagonal of the cell.
            var offset = (random.value - 0.5f) * Jitter;
            var pos = new Vector3(cell.X + offset, height, cell.Z + offset);
            var rot = Euler.Yaw(random.Range(child.MinMaxRotation.X, child.MinMaxRotation.Y));
            var scale = new Vector3(random.Range(child.MinMaxScale.X, child.MinMaxScale.Y));
            if (child.Node.CanPlace(ctx, scale, pos, rot, ObjectSimpleGrid.Excluded))
            {
                child.Node.Place(ctx, scale, pos, rot, ctx.NextUniqueId());
                return;
            }
        }
    }

    /// <summary>
    /// The zone (5, 0, 10, 4) becomes 10 wide and 4 deep, centred at (5, 0, 0) in the layer's space
    /// and turned with the layer.
    /// </summary>
    private static Footprint[] ToWorld(IEnumerable<Vector4> zones, LayerPose pose) =>
    [
        .. zones.Select(zone => new Footprint(
            new Vector3(zone.Z, ZoneHeight, zone.W), pose.Local2World(new Vector3(zone.X, 0, zone.Y)), pose.LocalRotation,
            isSphere: false)),
    ];

    private static bool AnyContains(Footprint[] zones, float x, float z)
    {
        foreach (ref readonly var zone in zones.AsSpan())
        {
            if (zone.Contains(x, z))
                return true;
        }

        return false;
    }

    /// <summary>Lists the cells that the layer may use, and marks the others that it looks at as excluded.</summary>
    private void InitFreeSpace(LocationGenContext ctx, LayerPose pose)
    {
        var grid = ctx.ObjectGrid;
        // Cells that are still listed mean that another noise layer is in the middle of placing.
        if (grid.FreeSpaceForLayer.Count > 0)
            throw new NotSupportedException(NestedError);
        if (MinDistanceField > 0)
            grid.RecalcDistanceField();

        var area = new Area(ToWorld(IncludeZones, pose), ToWorld(ExcludeZones, pose), ctx.CurrentVoronoiRegion?.Polygon);
        // The grid is centred on the origin. A region replaces these bounds, while a cave vertex
        // only narrows them: a side of 20 around x = 30 leaves at most 20 to 40.
        var (min, max) = (-grid.Tr.Size3 / 2, grid.Tr.Size3 / 2);
        if (ctx.CurrentVoronoiRegion is { } region)
            (min, max) = (region.lb.ToV3(), region.rt.ToV3());
        if (ctx is { CurrentCaveVertice.WorldPos: var middle, CaveGraph.WorldCellSize: var side })
            (min, max) = (Vector3.Max(min, middle - new Vector3(side / 2)), Vector3.Min(max, middle + new Vector3(side / 2)));

        // The branches differ in the cells they visit, not in the test. Two zones of 10 by 10 add
        // up to 200, against 10000 for a grid of 100 by 100, so only the boxes around them are
        // looked at.
        if (IncludeZones.Count > 0 && IncludeZones.Sum(zone => zone.Z * zone.W) < grid.Tr.Size3.X * grid.Tr.Size3.Z)
        {
            foreach (var zone in area.Include)
                TestCells(grid, area, grid.GetAABB(zone), min, max);
        }
        else
        {
            // A location runs this for every region: cells beyond the region's rectangle are excluded at one go.
            grid.ExcludeAll();
            TestCells(grid, area, (grid.Tr.World2Grid(min, isClamped: true), grid.Tr.World2Grid(max, isClamped: true)), min, max);
        }
    }

    private void TestCells(ObjectSimpleGrid grid, Area area, ((int X, int Y) First, (int X, int Y) Last) cells, Vector3 min, Vector3 max)
    {
        var (values, listed) = (grid.FreeSpace, grid.FreeSpaceForLayer);
        for (var x = cells.First.X; x <= cells.Last.X; x++)
            for (var y = cells.First.Y; y <= cells.Last.Y; y++)
            {
                // Where two zones overlap, a cell is listed already.
                var value = values[x, y];
                // An index left by an earlier layer doesn't match the list's entry, so such a cell
                // is tested afresh.
                if (value == ObjectSimpleGrid.Occupied || (value >= 0 && value < listed.Count && listed[value] == (x, y)))
                    continue;

                var (worldX, worldZ) = (grid.Tr.CenterX(x), grid.Tr.CenterZ(y));
                var isUsable = (MinDistanceField <= 0 || grid.DistanceField[x, y] >= MinDistanceField)
                    && worldX >= min.X && worldX <= max.X && worldZ >= min.Z && worldZ <= max.Z
                    && area.Contains(worldX, worldZ);
                // Read before the Add below, when the count is still the index that the cell is
                // about to get.
                values[x, y] = isUsable ? listed.Count : ObjectSimpleGrid.Excluded;
                if (isUsable)
                    listed.Add((x, y));
            }
    }

    private sealed record Area(Footprint[] Include, Footprint[] Exclude, Vector2[]? Polygon)
    {
        /// <summary>
        /// Without include zones or a polygon, that part of the test sets no limit.
        /// </summary>
        public bool Contains(float x, float z) =>
            (Include.Length == 0 || AnyContains(Include, x, z))
            && (Polygon == null || GeometryFunctions.IsPointInConvexPolygon(Polygon, new Vector2(x, z)))
            && (Exclude.Length == 0 || !AnyContains(Exclude, x, z));
    }
}
