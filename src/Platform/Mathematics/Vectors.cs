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

    /// <summary>On a smooth curve from the second point to the third, which the others bend; 0 to 1 of the way.</summary>
    public static Vector3 CatmullRom(Vector3 before, Vector3 from, Vector3 to, Vector3 after, float share) =>
        0.5f * (2 * from + (to - before) * share + (2 * before - 5 * from + 4 * to - after) * (share * share)
            + (3 * (from - to) + after - before) * (share * share * share));

    /// <summary>Shortened if it is longer than that.</summary>
    public static Vector3 ClampLength(this Vector3 vector, float longest) =>
        vector.LengthSquared() > longest * longest ? Vector3.Normalize(vector) * longest : vector;
}
