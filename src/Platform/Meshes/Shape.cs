using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Meshes;

/// <summary>
/// A mesh in the making: solids that are bent, roughened, painted and put together. Every method changes the shape and returns
/// it. Neighbouring faces share their points, so that nothing tears; each face gets one normal and looks flat.
/// </summary>
public sealed partial class Shape
{
    private readonly List<Vector3> _points = [];
    private readonly List<Face> _faces = [];
    private readonly List<SkinWeights> _weights = [];
    private bool _isLitFromAbove;

    /// <summary>Three or four points, clockwise from the front; the last of three is -1.</summary>
    private readonly record struct Face(int A, int B, int C, int D, Color Color)
    {
        public bool IsTriangle => D < 0;

        public bool IsBackOf(in Face other) => (A, B, C, D) == (other.D, other.C, other.B, other.A);
    }

    public Bounds Bounds => Bounds.Of(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_points));

    public Vector3 FarthestFrom(Vector3 point) => _points.MaxBy(other => Vector3.DistanceSquared(other, point));

    /// <summary>Adds all of another shape.</summary>
    public Shape Add(Shape other)
    {
        var offset = _points.Count;
        _points.AddRange(other._points);
        _weights.AddRange(other._weights);
        foreach (var face in other._faces)
            _faces.Add(face with { A = face.A + offset, B = face.B + offset, C = face.C + offset, D = face.IsTriangle ? -1 : face.D + offset });
        return this;
    }

    public Shape Add(params ReadOnlySpan<Shape> others)
    {
        foreach (var other in others)
            Add(other);
        return this;
    }

    public Shape Copy() => new Shape().Add(this);

    /// <summary>Adds a copy on the other side of the plane x = 0.</summary>
    public Shape Mirrored() => Add(Copy().Scale(-1, 1, 1));

    public Shape Move(float x, float y, float z) => Move(new Vector3(x, y, z));

    public Shape Move(Vector3 by) => Map(point => point + by);

    public Shape Scale(float by) => Scale(by, by, by);

    public Shape Scale(float x, float y, float z)
    {
        Map(point => point * new Vector3(x, y, z));
        return x * y * z < 0 ? Flip() : this;
    }

    /// <summary>Degrees about z, then x, then y.</summary>
    public Shape Turn(float x, float y, float z)
    {
        var rotation = Angles.FromEuler(x, y, z);
        return Map(point => Vector3.Transform(point, rotation));
    }

    /// <summary>Moves every point by a rule of its own.</summary>
    public Shape Map(Func<Vector3, Vector3> rule)
    {
        for (var i = 0; i < _points.Count; i++)
            _points[i] = rule(_points[i]);
        return this;
    }

    /// <summary>Grows or shrinks the upper end; 0 makes it a point.</summary>
    public Shape Taper(float top)
    {
        var (low, size) = (Bounds.Min.Y, Math.Max(Bounds.Size.Y, 1e-6f));
        return Map(point =>
        {
            var scale = 1 + (top - 1) * (point.Y - low) / size;
            return new Vector3(point.X * scale, point.Y, point.Z * scale);
        });
    }

    /// <summary>Bends what stands upright towards z, by degrees at its upper end.</summary>
    public Shape Bend(float degrees)
    {
        var (low, size) = (Bounds.Min.Y, Math.Max(Bounds.Size.Y, 1e-6f));
        var full = degrees * MathF.PI / 180;
        if (MathF.Abs(full) < 1e-4f)
            return this;
        var radius = size / full;
        return Map(point =>
        {
            var (sin, cos) = MathF.SinCos(full * (point.Y - low) / size);
            return new Vector3(point.X, low + (radius - point.Z) * sin, radius - (radius - point.Z) * cos);
        });
    }

    /// <summary>Moves points by smooth noise.</summary>
    /// <param name="amount">Metres at most.</param>
    /// <param name="size">The size of the bumps in metres.</param>
    public Shape Roughen(int seed, float amount, float size = 0.5f)
    {
        var offset = new Vector3(seed * 7.31f % 251, seed * 3.17f % 241, seed * 11.7f % 239);
        return Map(point =>
        {
            var at = point / size + offset;
            var push = new Vector3(Noise.At(at), Noise.At(at + new Vector3(31.4f, 0, 0)), Noise.At(at + new Vector3(0, 47.2f, 0)));
            return point + push * amount * 1.6f;
        });
    }

    private Shape Flip()
    {
        for (var i = 0; i < _faces.Count; i++)
        {
            var (a, b, c, d, color) = _faces[i];
            _faces[i] = d < 0 ? new Face(a, c, b, -1, color) : new Face(a, d, c, b, color);
        }
        return this;
    }

    private int Point(Vector3 at)
    {
        _points.Add(at);
        _weights.Add(default);
        return _points.Count - 1;
    }

    private void Triangle(int a, int b, int c) => _faces.Add(new Face(a, b, c, -1, Color.White));

    private void Quad(int a, int b, int c, int d) => _faces.Add(new Face(a, b, c, d, Color.White));

    private Vector3 CenterOf(in Face face) => face.IsTriangle
        ? (_points[face.A] + _points[face.B] + _points[face.C]) / 3
        : (_points[face.A] + _points[face.B] + _points[face.C] + _points[face.D]) / 4;

    private Vector3 NormalOf(in Face face)
    {
        var across = face.IsTriangle ? _points[face.B] - _points[face.A] : _points[face.D] - _points[face.B];
        var normal = face.IsTriangle
            ? Vector3.Cross(across, _points[face.C] - _points[face.A])
            : Vector3.Cross(_points[face.C] - _points[face.A], across);
        return normal.LengthSquared() < 1e-16f ? Vector3.UnitY : Vector3.Normalize(normal);
    }
}
