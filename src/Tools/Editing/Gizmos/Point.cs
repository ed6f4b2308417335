using Murvel.Platform.Rendering;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Editing;

/// <summary>A point of a layer; the line at it points backwards.</summary>
public sealed class Point : Primitive
{
    private const float Radius = 0.5f;
    private const float TailLength = 1.5f;

    public override void DrawGizmos(Gizmos gizmos, Color color)
    {
        var at = Transform.Position;
        gizmos.Sphere(at, Radius, color);
        if (RotateEnabled)
            gizmos.Line(at, at - TailLength * Transform.Forward, color);
    }
}
