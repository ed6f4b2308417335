/*
 * Collects spots from a named group in the context or from its own points, then works in one of
 * two ways. Live, it draws a weighted pool and takes the children from it in random order; each
 * tries some of the free spots and uses up the one it gets. With a PlacingPath it draws no pool,
 * but places each weighted kind on each spot, between pushing and popping the instructions that
 * describe it. A named group must be filled by an earlier layer, as an unknown name gives no
 * spots.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>
/// Puts children on given spots. In placer mode it records every kind on every spot, for the live population to choose from.
/// </summary>
[TypeKey<GenNodeComponent>("points")]
public sealed class PointsGenLayer(RawNode descrNode, GenNode node) : GenLayer<PointsGenLayerChild>(descrNode, node)
{
    private const int MaxRejections = 10;

    /// <summary>Each as x, yaw in degrees, z, in the layer's space.</summary>
    public IReadOnlyList<Vector3> Points { get; } = descrNode.GetVector3List("points");

    /// <summary>When set, the spots are those of this group.</summary>
    public string PointsGroup { get; } = descrNode.GetString("points_group");

    public int MaxItemsMin { get; } = descrNode.GetInt("max_items_min");

    public int MaxItemsMax { get; } = descrNode.GetInt("max_items_max");

    /// <summary>
    /// Live, a spot that fails the check is rejected; in placer mode the check is pushed as a
    /// condition and the kind is placed regardless.
    /// </summary>
    public bool CheckFreeSpace { get; } = descrNode.GetBool("check_free_space");

    public bool SkipPointsOutObjGrid { get; } = descrNode.GetBool("skip_points_out_obj_grid");

    protected override void InnerPopulate(LocationGenContext ctx, LayerPose pose)
    {
        // A copy, because spots are removed below and the shared group must stay whole for later
        // layers. The layer's own points carry their yaw in Y: (3, 90, -2) is the place (3, 0,
        // -2), turned by 90 degrees.
        List<TempGenPointResult> spots = PointsGroup != ""
            ? [.. ctx.TempGenPoint.GetValueOrDefault(PointsGroup) ?? []]
            : [.. Points.Select(point => new TempGenPointResult(pose.Local2World(point with { Y = 0 }))
            {
                Rot = pose.LocalRotation * Euler.Yaw(point.Y),
            })];
        // Counted before the removal, so that the record holds the full number of spots.
        var spotCount = spots.Count;
        if (SkipPointsOutObjGrid)
            spots.RemoveAll(spot => !ctx.ObjectGrid.Tr.Contains(spot.Pos));

        if (ctx.PlacingPath is { } path)
        {
            Record(ctx, path, spots, spotCount);
            return;
        }

        var pool = WeightedGenLayerChild.GetItemsPool(ctx, Children, MaxItemsMin, MaxItemsMax);
        while (spots.Count > 0 && pool.Count > 0)
        {
            var index = ctx.Random.Range(0, pool.Count);
            var kind = pool[index];
            pool.RemoveAt(index);
            PlaceItem(kind, ctx, spots);
        }
    }

    private void PlaceItem(PointsGenLayerChild kind, LocationGenContext ctx, List<TempGenPointResult> freePoints)
    {
        // Holds indexes into freePoints, which stay valid because that list changes only on the
        // way out. A rejected spot is dropped for this child but remains for the next ones.
        var untried = Enumerable.Range(0, freePoints.Count).ToList();
        for (var rejections = 0; rejections < MaxRejections && untried.Count > 0; rejections++)
        {
            var pick = ctx.Random.Range(0, untried.Count);
            var spot = freePoints[untried[pick]];
            var rot = kind.GetRotation(ctx, spot);
            if (!CheckFreeSpace || kind.Node.CanPlace(ctx, Vector3.One, spot.Pos, rot, ObjectSimpleGrid.Occupied))
            {
                freePoints.RemoveAt(untried[pick]);
                kind.Node.Place(ctx, spot.Pos, rot);
                return;
            }

            untried.RemoveAt(pick);
        }
    }

    /// <summary>
    /// Nests group, spot, kind and condition, and closes them in reverse order. Three kinds on five
    /// spots make 15 placings.
    /// </summary>
    private void Record(LocationGenContext ctx, PlacingPath path, List<TempGenPointResult> spots, int spotCount)
    {
        // The list fixes one instruction object per kind, which the spots share. Children without
        // a positive weight are left out, as in a live draw.
        var kinds = Children.Where(kind => kind.Weight > 0).Select(kind => (kind, new PlacingInstructions
        {
            PointsGroupChildItem = new PointsGroupChildItem(
                kind.Weight, kind.OverriderRotation, kind.MinRotation, kind.MaxRotation, MaxItemsMin, MaxItemsMax, spotCount),
        })).ToList();

        var group = path.AddInstruction(new PointsGroupItem(PointsGroup, MaxItemsMin, MaxItemsMax));
        foreach (var spot in spots)
        {
            // The layer's own points, and those that the Voronoi and lake layers compute, have no recorded way.
            var way = spot.PlacingGenResult ?? new PlacingGenResult(null, [], [new PlacingInstructions { UniquePointItem = new() }]);
            path.PushProxyPlacingInstructions(ctx, way);
            foreach (var (kind, instruction) in kinds)
            {
                path.AddInstruction(instruction);
                PlaceIntoPlacerGeneration(ctx, path, kind, spot);
                path.RemoveInstruction(instruction);
            }

            path.PopProxyPlacingInstructions(way);
        }

        path.RemoveInstruction(group);
    }

    private void PlaceIntoPlacerGeneration(LocationGenContext ctx, PlacingPath path, PointsGenLayerChild kind, TempGenPointResult spot)
    {
        // Taken once for both the condition and the placing, since a second call could draw
        // another yaw.
        var rot = kind.GetRotation(ctx, spot);
        if (CheckFreeSpace)
            path.PushCondition(new NodeCanPlaceCheck(Vector3.One, spot.Pos, rot, ObjectSimpleGrid.Occupied));
        kind.Node.Place(ctx, spot.Pos, rot);
        if (CheckFreeSpace)
            path.PopCondition();
    }
}
