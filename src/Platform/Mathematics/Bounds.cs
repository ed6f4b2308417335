/*
 * Holds a box by its two corners, with a flag that tells an empty box from a point at the origin.
 * With, Grown and Moved return new boxes, since a value never changes. Emptiness carries through:
 * an empty box stays empty when grown or moved, and contains and overlaps nothing.
 */
using System.Numerics;

namespace Murvel.Platform.Mathematics;

/// <summary>A box along the axes. The default value is empty and holds nothing.</summary>
public readonly record struct Bounds
{
    private readonly bool _filled;

    public Bounds(Vector3 min, Vector3 max)
    {
        // The corners are stored unsorted, so min must not exceed max on any axis.
        Min = min;
        Max = max;
        _filled = true;
    }

    public Vector3 Min { get; }

    public Vector3 Max { get; }

    public bool IsEmpty => !_filled;

    public Vector3 Center => (Min + Max) / 2;

    public Vector3 Size => Max - Min;

    public static Bounds Of(ReadOnlySpan<Vector3> points)
    {
        var bounds = default(Bounds);
        foreach (var point in points)
            bounds = bounds.With(point);
        return bounds;
    }

    public static Bounds Around(Vector3 center, Vector3 size) => new(center - size / 2, center + size / 2);

    public Bounds With(Vector3 point) =>
        IsEmpty ? new Bounds(point, point) : new Bounds(Vector3.Min(Min, point), Vector3.Max(Max, point));

    /// <summary>
    /// An empty box has zeros as corners, which would stretch the result to the origin.
    /// </summary>
    public Bounds With(Bounds other) => other.IsEmpty ? this : With(other.Min).With(other.Max);

    public Bounds Grown(float by) => IsEmpty ? this : new Bounds(Min - new Vector3(by), Max + new Vector3(by));

    public bool Contains(Vector3 point) =>
        !IsEmpty && Vector3.Min(point, Min) == Min && Vector3.Max(point, Max) == Max;

    /// <summary>
    /// Boxes that only touch overlap too.
    /// </summary>
    public bool Overlaps(Bounds other) =>
        !IsEmpty && !other.IsEmpty
        && Min.X <= other.Max.X && Max.X >= other.Min.X
        && Min.Y <= other.Max.Y && Max.Y >= other.Min.Y
        && Min.Z <= other.Max.Z && Max.Z >= other.Min.Z;

    /// <summary>The box around this one after the placement.</summary>
    public Bounds Moved(in Matrix by)
    {
        if (IsEmpty)
            return this;
        var half = Size / 2;
        var rows = by.Transposed;
        var center = Vector3.Transform(Center, rows);
        // Each row is where one axis of the box goes, so the absolute values add up the farthest
        // reach. A cube of half size 1 turned 45 degrees about y reaches 0.71 + 0.71 = 1.41 along
        // x.
        var reach = Vector3.Abs(new Vector3(rows.M11, rows.M12, rows.M13)) * half.X
            + Vector3.Abs(new Vector3(rows.M21, rows.M22, rows.M23)) * half.Y
            + Vector3.Abs(new Vector3(rows.M31, rows.M32, rows.M33)) * half.Z;
        return new Bounds(center - reach, center + reach);
    }
}
