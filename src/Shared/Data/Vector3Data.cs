namespace Murvel.Shared.Data;

/// <summary>A position, rotation or scale held inline in a saved record.</summary>
public struct Vector3Data(float x, float y, float z) : IEquatable<Vector3Data>
{
    public float X = x;
    public float Y = y;
    public float Z = z;

    public readonly bool Equals(Vector3Data other) => X.Equals(other.X) && Y.Equals(other.Y) && Z.Equals(other.Z);

    public override readonly bool Equals(object? obj) => obj is Vector3Data other && Equals(other);

    public override readonly int GetHashCode() => HashCode.Combine(X, Y, Z);
}
