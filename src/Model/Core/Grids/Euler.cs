using System.Numerics;

namespace Murvel.Model.Core;

/// <summary>Rotations as the model stores them: degrees about z first, then x, then y.</summary>
public static class Euler
{
    public const float ToRadians = MathF.PI / 180;
    public const float ToDegrees = 180 / MathF.PI;

    /// <summary>A turn about the vertical axis, which takes (1, 0, 0) to (cos, 0, -sin).</summary>
    public static Quaternion Yaw(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * ToRadians);

    public static Quaternion ToRotation(Vector3 degrees)
    {
        var radians = degrees * ToRadians;
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }

    /// <summary>Each angle from 0 up to 360.</summary>
    public static Vector3 ToAngles(Quaternion rotation)
    {
        var m = Matrix4x4.CreateFromQuaternion(rotation);
        var pitch = MathF.Asin(Math.Clamp(-m.M32, -1, 1));

        // Looking straight up or down, yaw and roll turn about the same axis: the yaw takes both.
        return MathF.Abs(m.M32) > 0.99999f
            ? new Vector3(Positive(pitch), Positive(MathF.Atan2(-m.M13, m.M11)), 0)
            : new Vector3(Positive(pitch), Positive(MathF.Atan2(m.M31, m.M33)), Positive(MathF.Atan2(m.M12, m.M22)));
    }

    private static float Positive(float radians) => (radians * ToDegrees + 360) % 360;
}
