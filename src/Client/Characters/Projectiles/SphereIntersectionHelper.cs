using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Tells whether a flying ball touches a character.</summary>
public static class SphereIntersectionHelper
{
    public static Vector3 ClosestPointOnSegment(Vector3 point, Vector3 a, Vector3 b)
    {
        var way = b - a;
        return way.LengthSquared() < 1e-6f ? a : a + way * CharacterMath.Clamp01(Vector3.Dot(point - a, way) / way.LengthSquared());
    }

    /// <summary>A character counts as an upright column that is longer by its radius at both ends.</summary>
    public static bool Intersects(Vector3 start, Vector3 end, float radius, Vector3 other, float otherRadius, float otherHeight)
    {
        var closest = ClosestPointOnSegment(other, start, end);
        var above = closest.Y - other.Y;
        return closest.IsInRangeXZ(other, radius + otherRadius) && above >= -otherRadius && above <= otherRadius + otherHeight;
    }
}
