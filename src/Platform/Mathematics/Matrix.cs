using System.Numerics;

namespace Murvel.Platform.Mathematics;

/// <summary>
/// A 4 by 4 matrix for column vectors: in <c>a * b</c> b acts first. It is kept transposed, so that the runtime's vector
/// instructions do the work.
/// </summary>
public readonly struct Matrix(Matrix4x4 transposed) : IEquatable<Matrix>
{
    private readonly Matrix4x4 _rows = transposed;

    public static Matrix Identity { get; } = new(Matrix4x4.Identity);

    public Vector3 Translation => _rows.Translation;

    /// <summary>The rotation without the scale.</summary>
    public Quaternion Rotation
    {
        get
        {
            var x = Vector3.Normalize(new Vector3(_rows.M11, _rows.M12, _rows.M13));
            var y = Vector3.Normalize(new Vector3(_rows.M21, _rows.M22, _rows.M23));
            var z = Vector3.Normalize(new Vector3(_rows.M31, _rows.M32, _rows.M33));
            return Quaternion.CreateFromRotationMatrix(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
        }
    }

    /// <summary>The same matrix for row vectors.</summary>
    public Matrix4x4 Transposed => _rows;

    public float this[int row, int column] => _rows[column, row];

    public static Matrix operator *(Matrix a, Matrix b) => new(b._rows * a._rows);

    public static bool operator ==(Matrix a, Matrix b) => a._rows == b._rows;

    public static bool operator !=(Matrix a, Matrix b) => a._rows != b._rows;

    /// <summary>Scales, then turns, then moves.</summary>
    public static Matrix Place(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        var rows = Matrix4x4.CreateFromQuaternion(rotation);
        rows.M11 *= scale.X;
        rows.M12 *= scale.X;
        rows.M13 *= scale.X;
        rows.M21 *= scale.Y;
        rows.M22 *= scale.Y;
        rows.M23 *= scale.Y;
        rows.M31 *= scale.Z;
        rows.M32 *= scale.Z;
        rows.M33 *= scale.Z;
        rows.Translation = position;
        return new Matrix(rows);
    }

    public static Matrix Move(Vector3 by) => new(Matrix4x4.CreateTranslation(by));

    public static Matrix Scale(Vector3 by) => new(Matrix4x4.CreateScale(by));

    /// <summary>The inverse; all zero where there is none (something was scaled to nothing).</summary>
    public Matrix Inverse() => Matrix4x4.Invert(_rows, out var inverse) ? new Matrix(inverse) : default;

    public Vector3 Point(Vector3 point) => Vector3.Transform(point, _rows);

    public Vector3 Direction(Vector3 direction) => Vector3.TransformNormal(direction, _rows);

    public Vector4 Apply(Vector4 vector) => Vector4.Transform(vector, _rows);

    public bool Equals(Matrix other) => _rows.Equals(other._rows);

    public override bool Equals(object? obj) => obj is Matrix other && Equals(other);

    public override int GetHashCode() => _rows.GetHashCode();
}
