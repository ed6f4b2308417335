/*
 * Converts between degrees and quaternions and builds rotations from directions. FromEuler and
 * ToEuler share one order of turns, so a change to one needs the same in the other. ToEuler and
 * Delta bring their angles into one turn through Wrap. No state is kept.
 */
using System.Numerics;

namespace Murvel.Platform.Mathematics;

/// <summary>Rotations in degrees: about z first, then x, then y.</summary>
public static class Angles
{
    private const float ToRadians = MathF.PI / 180;
    private const float ToDegrees = 180 / MathF.PI;

    public static Quaternion FromEuler(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    public static Quaternion FromEuler(float x, float y, float z) => FromEuler(new Vector3(x, y, z));

    /// <summary>Degrees from 0 up to 360.</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        var sinPitch = 2 * (q.W * q.X - q.Y * q.Z);
        float x, y, z;
        // Within about 0.26 degrees of straight up or down, y and z turn about the same line and
        // only their combination can be told. All of it goes to y. This also keeps a sine rounded
        // above 1 away from Asin.
        if (MathF.Abs(sinPitch) > 0.99999f)
        {
            x = MathF.CopySign(90, sinPitch);
            y = 2 * MathF.Atan2(q.Y, q.W) * ToDegrees;
            z = 0;
        }
        else
        {
            x = MathF.Asin(sinPitch) * ToDegrees;
            y = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)) * ToDegrees;
            z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z)) * ToDegrees;
        }
        return new Vector3(Wrap(x), Wrap(y), Wrap(z));
    }

    /// <summary>The rotation that turns z towards a direction; none without a direction.</summary>
    public static Quaternion LookRotation(Vector3 direction, Vector3 up)
    {
        if (direction == Vector3.Zero)
            return Quaternion.Identity;
        var forward = Vector3.Normalize(direction);
        var right = Vector3.Cross(up, forward);
        // With up along the direction there is no sideways axis, so z stands in, or x if the
        // direction is itself near z. Direction and up both (0, 1, 0) give right (-1, 0, 0).
        if (right.LengthSquared() < 1e-10f)
            right = Vector3.Cross(MathF.Abs(forward.Z) < 0.9f ? Vector3.UnitZ : Vector3.UnitX, forward);
        right = Vector3.Normalize(right);
        up = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            right.X, right.Y, right.Z, 0,
            up.X, up.Y, up.Z, 0,
            forward.X, forward.Y, forward.Z, 0,
            0, 0, 0, 1));
    }

    /// <summary>The shortest rotation that turns y towards a direction.</summary>
    public static Quaternion FromUpTo(Vector3 direction)
    {
        direction = Vector3.Normalize(direction);
        // Normalizing the cross product with 1 + cosine yields the half angle. Straight down both
        // reach 0, so a half turn about x is given.
        return direction.Y < -0.9999f
            ? new Quaternion(1, 0, 0, 0)
            : Quaternion.Normalize(new Quaternion(Vector3.Cross(Vector3.UnitY, direction), 1 + direction.Y));
    }

    /// <summary>0 up to 360.</summary>
    public static float Wrap(float degrees)
    {
        // The remainder keeps its sign: -390 leaves -30, which becomes 330.
        degrees %= 360;
        return degrees < 0 ? degrees + 360 : degrees;
    }

    /// <summary>The shortest way from one angle to another, -180 to 180.</summary>
    public static float Delta(float from, float to)
    {
        var delta = Wrap(to - from);
        // From 10 to 350, 340 becomes -20.
        return delta > 180 ? delta - 360 : delta;
    }
}
