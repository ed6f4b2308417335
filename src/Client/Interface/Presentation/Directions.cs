using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Directions between points that may coincide.</summary>
internal static class Directions
{
    public static Vector3 UnitOrZero(Vector3 way) => way.Length() > 1e-5f ? Vector3.Normalize(way) : Vector3.Zero;

    /// <summary>Turns about an axis of its own space; a zero axis turns nothing.</summary>
    public static void Turn(this Transform transform, Vector3 axis, float degrees) => transform.LocalRotation =
        Quaternion.Normalize(transform.LocalRotation * Quaternion.CreateFromAxisAngle(UnitOrZero(axis), float.DegreesToRadians(degrees)));
}
