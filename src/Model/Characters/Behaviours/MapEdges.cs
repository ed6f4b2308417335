using System.Numerics;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <summary>The rectangle of a location's map, which is centred on the origin.</summary>
internal static class MapEdges
{
    public static Vector2 HalfSize(LocationModel location) => new Vector2(location.Description.MapSizeX, location.Description.MapSizeZ) / 2;

    /// <summary>The corners of the part that characters keep to.</summary>
    public static (Vector3 Min, Vector3 Max) Border(LocationModel location)
    {
        var (center, extents) = location.Description.BorderBounds;
        return (center - extents, center + extents);
    }

    /// <summary>How far one can go in a direction before the map ends.</summary>
    public static float DistanceToEdge(LocationModel location, Vector3 from, Vector3 direction)
    {
        var half = HalfSize(location);
        float distance = Math.Min(Along(from.X, direction.X, half.X), Along(from.Z, direction.Z, half.Y));
        return float.IsFinite(distance) ? Math.Max(0, distance) : 0;

        static float Along(float start, float step, float edge) =>
            step == 0 ? float.PositiveInfinity : (MathF.CopySign(edge, step) - start) / step;
    }
}
