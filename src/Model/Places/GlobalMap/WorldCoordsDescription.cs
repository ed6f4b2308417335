using System.Numerics;
using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>Converts between the world and the navigation map, which is turned by 45 degrees as the camera is.</summary>
public static class WorldCoordsDescription
{
    /// <summary>The side of a standard location in units of the map.</summary>
    public const float StandardNavigationMapSize = 1024;

    public const int StandardLocationChunkCount = 16;

    /// <summary>Metres.</summary>
    public const float StandardLocationSize = 160;

    /// <summary>Metres in one unit of the map.</summary>
    public const float NavigationMapCellSize = StandardLocationSize / StandardNavigationMapSize;

    /// <summary>The sine and the cosine of 45 degrees.</summary>
    public const float StandardRotationMetryValue = 0.707107f;

    public static SpaceTransform NavigationMapSpaceTransform { get; } = SpaceTransform.CreateQuadPositive(NavigationMapCellSize, 1);

    public static Vector3 NavigationMapToWorld(Vector3 point)
    {
        var (u, v) = (point.X * NavigationMapCellSize, point.Y * NavigationMapCellSize);
        return new Vector3(u + v, 0, v - u) * StandardRotationMetryValue;
    }

    public static Vector3 WorldToNavigationMap(Vector3 point)
    {
        var (p, q) = (point.X * StandardRotationMetryValue, point.Z * StandardRotationMetryValue);
        return new Vector3(p - q, p + q, 0) / NavigationMapCellSize;
    }
}
