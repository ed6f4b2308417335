using System.Numerics;

namespace Murvel.Client.Interface;

public static class MathUtility
{
    /// <summary>The way along the ground in straight and diagonal steps: near enough to the distance for ranking, without a root.</summary>
    public static float HeuristicRange(Vector3 a, Vector3 b)
    {
        var way = Vector3.Abs(b - a);
        return Math.Max(way.X, way.Z) + 0.41421357f * Math.Min(way.X, way.Z);
    }
}
