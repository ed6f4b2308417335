/*
 * Reads the disc groups stored in the context's TempGenPoint and writes six new groups back,
 * placing nothing itself. A points layer can take such a group by its name, so it has to run after
 * this layer. Shore spots come from the normal discs, are filtered against the discs of all three
 * inputs and are then shared out by side. Inside spots are the centres of large discs, plus random
 * points drawn separately for each input.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A child of a lake layer, which the layer doesn't place.</summary>
[TypeKey<GenNodeComponent>("lake_tmp_points_ch")]
public sealed class LakeTmpPointsGenLayerChild(GenNode node) : GenLayerChild(node);

/// <summary>
/// Turns the discs that lakes are made of (points whose scale is their diameter) into groups of spots along the shores and on the water.
/// </summary>
[TypeKey<GenNodeComponent>("lake_tmp_points")]
public sealed class LakeTmpPointsGenLayer(RawNode descrNode, GenNode node) : GenLayer<LakeTmpPointsGenLayerChild>(descrNode, node)
{
    /// <summary>The share of a disc's radius at which its shore spots lie.</summary>
    private const float ShoreRing = 0.9f;

    /// <summary>
    /// In metres along the full rim; on the ring at ShoreRing the spots are 1.8 apart.
    /// </summary>
    private const float ShoreStep = 2;
    private const float BigRadius = 4;
    private const float InsideMargin = 3;
    private const float TriesPerSquareMetre = 0.2f;

    protected override void InnerPopulate(LocationGenContext ctx, LayerPose pose)
    {
        // A missing input group counts as empty, and the output groups are added even when they
        // have no points.
        var normal = ctx.TempGenPoint.GetValueOrDefault("lakeSegmentNormal") ?? [];
        var deep = ctx.TempGenPoint.GetValueOrDefault("lakeSegmentDeep") ?? [];
        var shallow = ctx.TempGenPoint.GetValueOrDefault("lakeSegmentShallow") ?? [];

        List<TempGenPointResult> all = [.. normal, .. deep, .. shallow];
        // Made into a list once, because the iterator would repeat its grid checks and debug
        // points for each of the four groups below.
        var shore = normal.SelectMany(segment => GetShorePoints(ctx, segment, all)).ToList();
        // Degrees run from +X towards +Z. The first three groups cover the circle without overlap:
        // 0 goes to After, 100 and 170 to LeftRight, 180 to Before.
        AddShore("lakeEdgeDecorBefore", angle => angle is > 170 and < 260);
        AddShore("lakeEdgeDecorAfter", angle => angle is < 100 or > 350);
        AddShore("lakeEdgeDecorLeftRight", angle => angle is >= 100 and <= 170 or >= 260 and <= 350);
        AddShore("lakeEdgeDecor", _ => true);

        var big = normal.Concat(shallow).Where(segment => Radius(segment) > BigRadius);
        ctx.TempGenPoint.Add("lakeInsideDecorBig", [.. big.Select(segment => new TempGenPointResult(segment.Pos))]);

        List<TempGenPointResult> small = [];
        AddInsideTmpPoints(ctx, deep, small);
        AddInsideTmpPoints(ctx, normal, small);
        AddInsideTmpPoints(ctx, shallow, small);
        ctx.TempGenPoint.Add("lakeInsideDecorSmall", small);

        void AddShore(string group, Func<float, bool> isOnSide) =>
            ctx.TempGenPoint.Add(group, [.. shore.Where(spot => isOnSide(spot.Degrees)).Select(spot => spot.Point)]);
    }

    private static float Radius(TempGenPointResult segment) => segment.Scale.X / 2;

    private static IEnumerable<(TempGenPointResult Point, float Degrees)> GetShorePoints(
        LocationGenContext ctx, TempGenPointResult segment, List<TempGenPointResult> all)
    {
        var radius = Radius(segment);
        // For radius 5 the arc goes 0, 2 and so on to 30, below 31.4, so 16 spots are tested about
        // 23 degrees apart. A radius of 0 doesn't enter the loop, so nothing is divided by it.
        for (var arc = 0f; arc < MathF.Tau * radius; arc += ShoreStep)
        {
            var (sin, cos) = MathF.SinCos(arc / radius);
            var outwards = new Vector3(cos, 0, sin);
            var pos = segment.Pos + ShoreRing * radius * outwards;
            // A spot inside another disc's ring is on the water, not on the shore. The spot's own
            // disc is skipped by reference, because rounding could put the spot just inside its
            // own ring.
            if (!ctx.ObjectGrid.CanPlaceItem(Vector3.One, pos, Quaternion.Identity, ObjectSimpleGrid.Occupied, isSphere: true)
                || all.Exists(other => !ReferenceEquals(other, segment) && Vector3.Distance(pos, other.Pos) < ShoreRing * Radius(other)))
                continue;

            ctx.DrawDebugPoint(pos.xz());
            yield return (new TempGenPointResult(pos) { Rot = Euler.Yaw((-outwards).AngleXZ()) }, arc / radius * Euler.ToDegrees);
        }
    }

    private static void AddInsideTmpPoints(LocationGenContext ctx, List<TempGenPointResult> segments, List<TempGenPointResult> small)
    {
        // Aggregate without a seed throws on an empty sequence.
        if (segments.Count == 0)
            return;

        var min = segments.Select(segment => segment.Pos.xz() - new Vector2(Radius(segment) - InsideMargin)).Aggregate(Vector2.Min);
        var max = segments.Select(segment => segment.Pos.xz() + new Vector2(Radius(segment) - InsideMargin)).Aggregate(Vector2.Max);
        var size = max - min;
        if (size.X <= 0 || size.Y <= 0)
            return;

        // A lone disc of radius 5 gives a box of 4 by 4, a limit of 3.2 and so 4 tries. Misses
        // aren't repeated, so fewer points may result.
        for (var i = 0; i < TriesPerSquareMetre * size.X * size.Y; i++)
        {
            var point = new Vector2(ctx.Random.Range(min.X, max.X), ctx.Random.Range(min.Y, max.Y));
            if (!segments.Exists(segment => Vector2.Distance(point, segment.Pos.xz()) < MathF.Abs(Radius(segment) - InsideMargin)))
                continue;

            small.Add(new TempGenPointResult(point.ToV3()));
            ctx.DrawDebugPoint(point);
        }
    }
}
