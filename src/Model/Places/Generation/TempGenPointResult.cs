using System.Numerics;

namespace Murvel.Model.Places;

/// <summary>A point of a named group: a spot for an object, or a corner of a line.</summary>
public sealed record TempGenPointResult(Vector3 Pos = default)
{
    /// <summary>The row of objects along the line is centred on it.</summary>
    public const int Centered = 0;

    public const int FromStart = -1;
    public const int FromEnd = 1;

    /// <summary>The last corner of a line.</summary>
    public TempGenPointResult(Vector3 pos, int alignment)
        : this(pos) => (LastPoint, Alignment) = (true, alignment);

    public Quaternion Rot { get; init; } = Quaternion.Identity;

    public Vector3 Scale { get; init; } = Vector3.One;

    public bool LastPoint { get; init; }

    /// <summary>Counts on the last corner of a line.</summary>
    public int Alignment { get; init; }

    /// <summary>The way to the point, in placer mode.</summary>
    public PlacingGenResult? PlacingGenResult { get; init; }
}
