using System.Numerics;

namespace Murvel.Model.Characters;

/// <summary>The bits of geometry and rounding that characters and their fights share. Angles are degrees; forward is +z.</summary>
public static class CharacterMath
{
    public const float RadiansPerDegree = MathF.PI / 180;
    public const float DegreesPerRadian = 57.29578f;

    private const float MinLength = 0.00001f;

    public static bool Approximately(float a, float b) =>
        Math.Abs(a - b) < Math.Max(0.000001f * Math.Max(Math.Abs(a), Math.Abs(b)), 8 * float.Epsilon);

    public static bool IsZero(Vector3 vector) => vector.LengthSquared() < MinLength * MinLength;

    public static Vector3 NormalizeOrZero(Vector3 vector) => vector.Length() is var length and > MinLength ? vector / length : Vector3.Zero;

    /// <summary>The direction in which something with these Euler angles faces.</summary>
    public static Vector3 Forward(Vector3 eulerAngles)
    {
        var (sinPitch, cosPitch) = MathF.SinCos(eulerAngles.X * RadiansPerDegree);
        var (sinYaw, cosYaw) = MathF.SinCos(eulerAngles.Y * RadiansPerDegree);
        return new Vector3(sinYaw * cosPitch, -sinPitch, cosYaw * cosPitch);
    }

    /// <summary>Turns a vector about the vertical axis; a positive angle turns +z towards +x.</summary>
    public static Vector3 RotateY(Vector3 vector, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * RadiansPerDegree);
        return new Vector3(vector.X * cos + vector.Z * sin, vector.Y, vector.Z * cos - vector.X * sin);
    }

    /// <summary>The heading of a direction, from 0 up to 360.</summary>
    public static float Yaw(Vector3 direction) => MathF.Atan2(direction.X, direction.Z) * DegreesPerRadian + (direction.X < 0 ? 360 : 0);

    public static float Clamp01(float value) => Math.Clamp(value, 0, 1);

    public static float LerpClamped(float from, float to, float share) => from + (to - from) * Clamp01(share);
}
