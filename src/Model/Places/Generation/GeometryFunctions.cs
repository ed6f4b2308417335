using System.Numerics;
using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>Lines and polygons on the ground.</summary>
public static class GeometryFunctions
{
    /// <summary>The line through two points as a·x + b·y + c = 0.</summary>
    public static void GetLineABC(Vector2 p1, Vector2 p2, out float a, out float b, out float c) =>
        (a, b, c) = (p1.Y - p2.Y, p2.X - p1.X, Det(p1.X, p1.Y, p2.X, p2.Y));

    public static float Det(float a, float b, float c, float d) => a * d - b * c;

    /// <summary>Whether c lies between a and b, both included.</summary>
    public static bool IsBetween(float a, float b, float c) => Math.Min(a, b) <= c && c <= Math.Max(a, b);

    public static bool AreLinesCrossed(Vector2 p11, Vector2 p12, Vector2 p21, Vector2 p22, out Vector2 crossPoint)
    {
        GetLineABC(p11, p12, out var a1, out var b1, out var c1);
        GetLineABC(p21, p22, out var a2, out var b2, out var c2);
        var det = Det(a1, b1, a2, b2);
        var isParallel = MathF.Abs(det) < 8 * float.Epsilon;
        crossPoint = isParallel ? Vector2.Zero : new Vector2(Det(b1, c1, b2, c2) / det, Det(c1, a1, c2, a2) / det);
        return !isParallel;
    }

    public static bool AreSectionsCrossed(Vector2 p11, Vector2 p12, Vector2 p21, Vector2 p22, out Vector2 crossPoint) =>
        AreLinesCrossed(p11, p12, p21, p22, out crossPoint)
        && IsBetween(p11.X, p12.X, crossPoint.X) && IsBetween(p21.X, p22.X, crossPoint.X)
        && IsBetween(p11.Y, p12.Y, crossPoint.Y) && IsBetween(p21.Y, p22.Y, crossPoint.Y);

    /// <summary>For a polygon whose corners run counter-clockwise; its edges count as inside.</summary>
    public static bool IsPointInConvexPolygon(Vector2[] polygon, Vector2 point)
    {
        for (int from = polygon.Length - 1, to = 0; to < polygon.Length; from = to++)
        {
            Vector2 a = polygon[from], b = polygon[to];
            if ((b.X - a.X) * (point.Y - a.Y) - (b.Y - a.Y) * (point.X - a.X) < 0)
                return false;
        }

        return true;
    }

    /// <summary>The yaw in degrees that turns the x axis along a direction.</summary>
    public static float YawAlong(Vector2 direction) => -MathF.Atan2(direction.Y, direction.X) * Euler.ToDegrees;

    /// <summary>The direction of a vector; zero for one that is too short to have one.</summary>
    public static Vector2 Unit(Vector2 v) => v.Length() < 0.00001f ? Vector2.Zero : v / v.Length();

    public static Vector2 Mean(IReadOnlyCollection<Vector2> points) => points.Aggregate(Vector2.Zero, Vector2.Add) / points.Count;
}
