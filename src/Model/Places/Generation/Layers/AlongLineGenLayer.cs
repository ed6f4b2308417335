/*
 * Turns polylines into rows of nodes. GetPathes collects the lines, either from the layer's own
 * points or from a named group in ctx.TempGenPoint. For each line, PlaceAlong measures the
 * corners, lets DrawRow choose nodes and steps until no child fits, then walks the line by those
 * steps and places each node midway between the start and end of its step. A row is drawn
 * completely before its first node is placed, because centring needs its full length.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A child of an along-line layer; the size of its node decides the spacing.</summary>
[TypeKey<GenNodeComponent>("along_line_ch")]
public sealed class AlongLineGenLayerChild(GenNode node) : GenLayerChild(node);

/// <summary>Lines its children up along polylines, each overlapping the one before, whatever else stands there.</summary>
[TypeKey<GenNodeComponent>("along_line")]
public sealed class AlongLineGenLayer(RawNode descrNode, GenNode node) : GenLayer<AlongLineGenLayerChild>(descrNode, node)
{
    /// <summary>The share of a node's length after which the next one begins.</summary>
    private const float Spacing = 0.7f;

    /// <summary>In metres. A node without depth would never use the line up.</summary>
    private const float MinLength = 0.1f;

    public IReadOnlyList<Vector3> Points { get; } = descrNode.GetVector3List("points");

    /// <summary>When set, the lines are those of this group.</summary>
    public string PointsGroup { get; } = descrNode.GetString("points_group");

    public bool Center { get; } = descrNode.GetBool("center");

    public bool RandomAngle { get; } = descrNode.GetBool("random_angle");

    public bool RandomScale { get; } = descrNode.GetBool("random_scale");

    protected override void InnerPopulate(LocationGenContext ctx, LayerPose pose)
    {
        foreach (var line in GetPathes(ctx, pose))
            PlaceAlong(ctx, line);
    }

    /// <summary>
    /// Finds the point at a distance along the line, where lengths holds the running distance at
    /// each corner. With lengths 0, 4 and 10, distance 7 lies halfway along the second segment.
    /// Past the end it gives the last corner.
    /// </summary>
    private static Vector2 LinearInterpolate(Vector2[] points, float[] lengths, float distance)
    {
        for (var i = 1; i < points.Length; i++)
        {
            // The last test skips repeated corners, whose segment of length zero would be a
            // division by zero.
            if (lengths[i - 1] <= distance && distance <= lengths[i] && lengths[i - 1] < lengths[i])
                return points[i - 1] + (distance - lengths[i - 1]) / (lengths[i] - lengths[i - 1]) * (points[i] - points[i - 1]);
        }

        return points[^1];
    }

    private List<PlaceAlongArgs> GetPathes(LocationGenContext ctx, LayerPose pose)
    {
        // Own points are local to the layer and go through its pose; group points are used as they
        // stand.
        if (PointsGroup == "")
            return [new PlaceAlongArgs([.. Points.Select(point => pose.Local2World(point).xz())], Center)];

        // The group must be filled before this layer is populated, otherwise it places nothing.
        if (!ctx.TempGenPoint.TryGetValue(PointsGroup, out var group))
        {
            ctx.LogWaning("no points group: " + PointsGroup);
            return [];
        }

        List<PlaceAlongArgs> lines = [];
        List<Vector2> corners = [];
        for (var i = 0; i < group.Count; i++)
        {
            corners.Add(group[i].Pos.xz());
            // A line ends at a point marked LastPoint or at the end of the group, and the
            // alignment of that final point governs the whole line.
            if (!group[i].LastPoint && i < group.Count - 1)
                continue;

            // Rows start at the first corner, so reversing leaves any unused length at the other
            // end.
            if (group[i].Alignment == TempGenPointResult.FromEnd)
                corners.Reverse();
            lines.Add(new PlaceAlongArgs([.. corners], group[i].Alignment == TempGenPointResult.Centered));
            corners.Clear();
        }

        return lines;
    }

    private void PlaceAlong(LocationGenContext ctx, PlaceAlongArgs line)
    {
        var corners = line.PathPoints;
        ctx.DrawDebugLine(corners);
        var lengths = new float[corners.Length];
        for (var i = 1; i < corners.Length; i++)
            lengths[i] = lengths[i - 1] + Vector2.Distance(corners[i - 1], corners[i]);

        // A line without corners gets length 0, so no child fits and LinearInterpolate, which
        // needs a corner, is not called.
        var total = lengths.LastOrDefault();
        var row = DrawRow(ctx, total);
        // On a 10 m line, a child of size X 1 and Z 2 without random angles steps 1.4 m: seven
        // fit, 0.2 m remains, and a centred row starts at 0.1 m.
        var distance = line.Center ? (total - row.Sum(entry => entry.Step)) / 2 : 0;
        foreach (var entry in row)
        {
            // A centred row can be a little longer than its line, and then begins before it.
            var from = LinearInterpolate(corners, lengths, Math.Max(distance, 0));
            distance += entry.Step;
            var to = LinearInterpolate(corners, lengths, Math.Max(distance, 0));
            var middle = (from + to) / 2;
            var yaw = RandomAngle ? entry.Angle : GeometryFunctions.YawAlong(to - from);
            entry.Node.Place(ctx, new Vector3(entry.Scale), middle.ToV3(), Euler.Yaw(yaw), ctx.NextUniqueId());
            ctx.DrawDebugPoint(middle);
        }
    }

    private List<RowEntry> DrawRow(LocationGenContext ctx, float left)
    {
        List<RowEntry> row = [];
        // Far enough from the range of drawn angles that the first one is never shifted.
        var angle = -999f;
        // Shuffling anew for each entry varies which fitting child comes first. The loop ends
        // because every step takes at least 0.07 m off what is left.
        while (ctx.Shuffled(Children).Find(child => child.Node.Size.X * Spacing < left) is { Node: var next })
        {
            var scale = RandomScale ? ctx.Random.Range(0.8f, 1.2f) : 1;
            var length = next.Size.Z;
            if (RandomAngle)
            {
                angle = DrawAngle(ctx, angle);
                var (sin, cos) = MathF.SinCos(angle * Euler.ToRadians);
                length = Math.Max(MathF.Abs(cos * next.Size.X), MathF.Abs(sin * next.Size.Z));
            }

            row.Add(new RowEntry(next, scale, angle, Spacing * Math.Max(length, MinLength)));
            left -= row[^1].Step;
        }

        return row;
    }

    /// <summary>Neighbours that are turned alike would look like copies.</summary>
    private static float DrawAngle(LocationGenContext ctx, float previous)
    {
        var angle = ctx.Random.value * 360;
        var difference = MathF.Abs(previous - angle);
        // The second test catches neighbours on either side of 0 degrees: after 350, a draw of 10
        // differs by 340, which is 20 short of a full turn, so it becomes 76.
        return difference < 60 || MathF.Abs(difference - 360) < 60 ? angle + 66 : angle;
    }

    private readonly record struct PlaceAlongArgs(Vector2[] PathPoints, bool Center);

    private readonly record struct RowEntry(GenNode Node, float Scale, float Angle, float Step);
}
