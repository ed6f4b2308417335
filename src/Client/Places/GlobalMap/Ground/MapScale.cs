using System.Numerics;

namespace Murvel.Client.Places;

/// <summary>How the flat map lies in the scene of the world map.</summary>
public static class MapScale
{
    /// <summary>Metres in one unit of the flat map.</summary>
    public const float Metres = 1 / 30f;

    public static Vector3 ToWorld(Vector2 place, float height = 0) => new(place.X * Metres, height, place.Y * Metres);

    public static Vector2 ToMap(Vector3 place) => new Vector2(place.X, place.Z) / Metres;
}
