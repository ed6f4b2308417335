using System.Numerics;

namespace Murvel.Platform.Mathematics;

public static class Vectors
{
    /// <summary>Straight towards a target, by a distance at most.</summary>
    public static Vector3 MoveTowards(this Vector3 from, Vector3 target, float distance)
    {
        var way = target - from;
        var length = way.Length();
        return length <= distance || length == 0 ? target : from + way / length * distance;
    }

    /// <summary>Shortened if it is longer than that.</summary>
    public static Vector3 ClampLength(this Vector3 vector, float longest) =>
        vector.LengthSquared() > longest * longest ? Vector3.Normalize(vector) * longest : vector;
}
