using System.Numerics;

namespace Murvel.Platform.Mathematics;

/// <summary>An upright rectangle: its lower left corner and its size.</summary>
public readonly record struct Area(Vector2 Min, Vector2 Size)
{
    public Vector2 Max => Min + Size;

    public Vector2 Center => Min + Size / 2;

    public bool IsEmpty => Size.X <= 0 || Size.Y <= 0;

    public static Area Between(Vector2 min, Vector2 max) => new(min, max - min);

    public bool Contains(Vector2 point) =>
        point.X >= Min.X && point.Y >= Min.Y && point.X < Min.X + Size.X && point.Y < Min.Y + Size.Y;

    /// <summary>What both cover; empty where they don't meet.</summary>
    public Area Clip(Area other)
    {
        var min = Vector2.Max(Min, other.Min);
        return Between(min, Vector2.Max(min, Vector2.Min(Max, other.Max)));
    }

    /// <summary>The smallest area with both in it.</summary>
    public Area Union(Area other) => Between(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    public Area Grow(float margin) => new(Min - new Vector2(margin), Size + new Vector2(2 * margin));
}
