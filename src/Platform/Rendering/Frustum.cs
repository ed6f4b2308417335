using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using System.Runtime.CompilerServices;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Rendering;

/// <summary>What a camera has in view: six planes whose normals point inwards.</summary>
public readonly struct Frustum
{
    private readonly SixPlanes _planes;

    public Frustum(in Matrix worldToClip)
    {
        var m = worldToClip.Transposed;
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        var z = new Vector4(m.M13, m.M23, m.M33, m.M43);
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        _planes[0] = Unit(w + x);
        _planes[1] = Unit(w - x);
        _planes[2] = Unit(w + y);
        _planes[3] = Unit(w - y);
        _planes[4] = Unit(w + z);
        _planes[5] = Unit(w - z);

        static Plane Unit(Vector4 plane) => Plane.Normalize(new Plane(plane));
    }

    /// <summary>Left, right, lower, upper, near, far.</summary>
    [UnscopedRef]
    public ReadOnlySpan<Plane> Planes => _planes;

    public bool Contains(Vector3 point)
    {
        foreach (var plane in _planes)
        {
            if (Plane.DotCoordinate(plane, point) < 0)
                return false;
        }
        return true;
    }

    /// <summary>False only for boxes that are surely out of view.</summary>
    public bool Touches(Bounds box)
    {
        if (box.IsEmpty)
            return false;
        var center = box.Center;
        var half = box.Size / 2;
        foreach (var plane in _planes)
        {
            if (Plane.DotCoordinate(plane, center) < -Vector3.Dot(Vector3.Abs(plane.Normal), half))
                return false;
        }
        return true;
    }

    /// <summary>The same for a ball: its centre, and its radius as w.</summary>
    public bool Touches(Vector4 ball)
    {
        foreach (var plane in _planes)
        {
            if (Plane.DotCoordinate(plane, new Vector3(ball.X, ball.Y, ball.Z)) < -ball.W)
                return false;
        }
        return true;
    }

    [InlineArray(6)]
    private struct SixPlanes
    {
        private Plane _first;
    }
}
