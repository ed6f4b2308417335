using System.Numerics;

namespace Murvel.Model.Core;

/// <summary>The ground that an object covers: a disc, or a box that is cut at height 0.</summary>
public readonly struct Footprint
{
    private readonly bool _isSphere;
    private readonly Vector3 _center;
    private readonly float _radiusSquared;
    private readonly Matrix4x4 _worldToLocal;

    /// <summary>A sphere's diameter is the size's x.</summary>
    public Footprint(Vector3 size, Vector3 pos, Quaternion rot, bool isSphere)
    {
        (_isSphere, _center) = (isSphere, pos);
        Vector3 reach;
        if (isSphere)
        {
            reach = new Vector3(size.X / 2);
            _radiusSquared = reach.X * reach.X;
        }
        else
        {
            // A box without extent along an axis can't be inverted; its matrix is then all NaN and contains no point.
            var toWorld = Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(rot) * Matrix4x4.CreateTranslation(pos);
            Matrix4x4.Invert(toWorld, out _worldToLocal);
            reach = new Vector3(
                MathF.Abs(toWorld.M11) + MathF.Abs(toWorld.M31), 0, MathF.Abs(toWorld.M13) + MathF.Abs(toWorld.M33)) / 2;
        }

        (Min, Max) = (pos - reach, pos + reach);
    }

    /// <summary>The lower corner of the rectangle around it.</summary>
    public Vector3 Min { get; }

    public Vector3 Max { get; }

    public bool Contains(float x, float z)
    {
        if (_isSphere)
            return (x - _center.X) * (x - _center.X) + (z - _center.Z) * (z - _center.Z) < _radiusSquared;

        ref readonly var m = ref _worldToLocal;
        return x * m.M11 + z * m.M31 + m.M41 is > -0.5f and < 0.5f
            && x * m.M13 + z * m.M33 + m.M43 is > -0.5f and < 0.5f
            && x * m.M12 + z * m.M32 + m.M42 is > -0.5f and < 0.5f;
    }
}
