using System.Numerics;

namespace Murvel.Shared.Extensions;

/// <summary>Headings in degrees, from 0 up to 360: 0 looks along +z (+y on a plane), 90 along +x.</summary>
public static class Vector2Extension
{
    private const float RadiansToDegrees = 57.29578f;
    private const float DegreesToRadians = 0.017453292f;
    private const float TooShort = 0.001f;

    public static float Angle(this Vector2 direction) => Heading(direction.X, direction.Y);

    public static float AngleXY(this Vector3 direction) => Heading(direction.X, direction.Y);

    public static float AngleXZ(this Vector3 direction) => Heading(direction.X, direction.Z);

    public static Vector3 RotationVector(this Vector3 direction) => new(0, direction.AngleXZ(), 0);

    /// <summary>The rotation that faces <paramref name="lookAt"/> on the ground; 90 degrees when it is too near.</summary>
    public static Vector3 LookAtHelper(this Vector3 position, Vector3 lookAt)
    {
        var direction = lookAt - position;
        if (direction.LengthSquared() < TooShort)
            direction = Vector3.UnitX;
        return Vector3.Normalize(direction).RotationVector();
    }

    /// <summary>Turns a vector counter-clockwise.</summary>
    public static Vector2 Rotate(this Vector2 v, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * DegreesToRadians);
        return new Vector2(v.X * cos - v.Y * sin, v.X * sin + v.Y * cos);
    }

    private static float Heading(float right, float forward)
    {
        var angle = MathF.Atan2(right, forward) * RadiansToDegrees;
        return right < 0 ? angle + 360 : angle;
    }
}
