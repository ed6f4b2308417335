using System.Numerics;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Extensions;

/// <summary>Distances (always compared squared), conversions and the packed text of vectors. The ground is x and z.</summary>
public static class VectorExtension
{
    /// <summary>The point of the segment from a to b that is nearest to a given point.</summary>
    public static Vector3 ClosestPoint(this Vector3 point, Vector3 a, Vector3 b)
    {
        var segment = b - a;
        var length = segment.LengthSquared();
        if (length < 0.001f)
            return a;

        return a + segment * Math.Clamp(Vector3.Dot(point - a, segment) / length, 0, 1);
    }

    public static bool IsInRangeXZ(this Vector3 vector, Vector3 other, float range) =>
        SqrMagnitudeXZ(vector - other) <= range * range;

    public static float SqrMagnitudeXZ(this Vector3 vector) =>
        (float)((double)vector.X * vector.X + (double)vector.Z * vector.Z);

    /// <summary>Whether a vector is nearer to a position than another one.</summary>
    public static bool IsNearestXZ(this Vector3 position, Vector3 vector, Vector3 then) =>
        SqrMagnitudeXZ(position - vector) < SqrMagnitudeXZ(position - then);

    public static bool IsInRange(this Vector3 vector, Vector3 other, float range) =>
        (vector - other).LengthSquared() <= range * range;

    public static bool IsInRange(this Vector2 vector, Vector2 other, float range) =>
        (vector - other).LengthSquared() <= range * range;

    /// <inheritdoc cref="IsNearestXZ"/>
    public static bool IsNearest(this Vector3 position, Vector3 vector, Vector3 then) =>
        (position - vector).LengthSquared() < (position - then).LengthSquared();

    public static bool IsValid(this Vector3 vector) =>
        !float.IsNaN(vector.X) && !float.IsNaN(vector.Y) && !float.IsNaN(vector.Z);

    public static Vector3 PointToV3(this Vector4 v) => new(v.X / v.W, v.Y / v.W, v.Z / v.W);

    public static Vector3 DirToV3(this Vector4 v) => new(v.X, v.Y, v.Z);

    public static Vector4 PointToV4(this Vector3 v) => new(v, 1);

    public static Vector4 DirToV4(this Vector3 v) => new(v, 0);

    public static Vector3Data GetVector3Data(this Vector3 vector) => new(vector.X, vector.Y, vector.Z);

    public static Vector3 GetVector3(this Vector3Data data) => new(data.X, data.Y, data.Z);

    public static float[] GetArray(this Vector2 v) => [v.X, v.Y];

    public static float[] GetArray(this Vector3 v) => [v.X, v.Y, v.Z];

    public static float[] GetArray(this Vector4 v) => [v.X, v.Y, v.Z, v.W];

    public static float[] GetArray(this Quaternion q) => [q.X, q.Y, q.Z, q.W];

    /// <summary>Whether every component's square is below a limit.</summary>
    public static bool AllSqrtLess(this Vector3 v, float f) => v.X * v.X < f && v.Y * v.Y < f && v.Z * v.Z < f;

    /// <summary>The same as <see cref="AllSqrtLess"/>, whatever its name says: callers count on it.</summary>
    public static bool AnySqrtLess(this Vector3 v, float f) => v.AllSqrtLess(f);

    /// <summary>A point of the ground, at a height.</summary>
    public static Vector3 ToV3(this Vector2 v, float height = 0) => new(v.X, height, v.Y);

    public static Vector2 xz(this Vector3 v) => new(v.X, v.Z);

    public static string ToStringCompact(this Vector3 v, int precision = -1) =>
        $"{v.X.CompactFloatToString(precision)},{v.Y.CompactFloatToString(precision)},{v.Z.CompactFloatToString(precision)}";

    public static string ToStringCompact(this Vector2 v, int precision = -1) =>
        $"{v.X.CompactFloatToString(precision)},{v.Y.CompactFloatToString(precision)}";

    /// <summary>Nothing for 0; without a precision, 2 decimals beyond 2.5 and 3 below.</summary>
    public static string CompactFloatToString(this float value, int precision = -1)
    {
        if (value == 0)
            return "";

        if (precision < 0)
            precision = MathF.Abs(value) > 2.5f ? 2 : 3;
        return value.ToStringLookup(precision);
    }

    /// <summary>Reads "x,y,z"; "x," stands for three equal components, and an empty one for 0.</summary>
    public static Vector3 UnpackVector3FromString(this string s) => PackedVector.ToVector3(s);

    public static Vector2 UnpackVector2FromString(this string s) => PackedVector.ToVector2(s);

    /// <summary>Reads as much of a plain decimal number as a part of a text holds; 0 when it holds none.</summary>
    public static float UnpackFloatFromStringSlice(this string s, int index, int count) =>
        PackedVector.ReadNumber(s.AsSpan(index, count));
}
