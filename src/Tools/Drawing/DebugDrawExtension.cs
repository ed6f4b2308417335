using System.Numerics;
using Murvel.Platform.Rendering;

namespace Murvel.Tools.Drawing;

/// <summary>Shapes of several lines.</summary>
public static class DebugDrawExtension
{
    /// <summary>Degrees between the shaft and each line of the head.</summary>
    private const float HeadAngle = 30;

    /// <summary>Its head lies level.</summary>
    public static void DrawArrow(this DebugDrawerGl lines, Vector3 from, Vector3 to, float arrowHeadLength, Color color)
    {
        lines.DrawLine(from, to, color);
        var back = from - to;
        if (back.LengthSquared() < 1e-10f)
            return;
        foreach (var angle in (ReadOnlySpan<float>)[HeadAngle, -HeadAngle])
        {
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(angle));
            lines.DrawLine(to + arrowHeadLength * Vector3.Transform(Vector3.Normalize(back), turn), to, color);
        }
    }
}
