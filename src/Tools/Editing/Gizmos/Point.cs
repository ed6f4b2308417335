using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Editing;

/// <summary>A point of a layer; the line at it points backwards.</summary>
public sealed class Point : Primitive
{
    private const float Radius = 0.5f;
    private const float TailLength = 1.5f;

    /// <summary>The place for another point of a layer: as far from the last one as that is from the one before.</summary>
    public static Vector3 After(GenLayerDescrView layer)
    {
        var points = layer.Owner.Down<Point>().ConvertAll(static point => point.Transform.LocalPosition);
        return points.Count < 2 ? points.LastOrDefault() + new Vector3(4, 0, 0) : 2 * points[^1] - points[^2];
    }

    public override void DrawGizmos(Gizmos gizmos, Color color)
    {
        var at = Transform.Position;
        gizmos.Sphere(at, Radius, color);
        if (RotateEnabled)
            gizmos.Line(at, at - TailLength * Transform.Forward, color);
    }
}
