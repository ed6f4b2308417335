using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Storage;

namespace Murvel.Platform.Meshes;

public sealed partial class Shape
{
    public Shape Paint(Color color) => Paint((_, _, _) => color);

    /// <summary>Paints the faces that a test picks by their centre and normal.</summary>
    public Shape Paint(Color color, Func<Vector3, Vector3, bool> where) =>
        Paint((center, normal, old) => where(center, normal) ? color : old);

    /// <summary>A colour for each face by its centre, its normal and its colour so far.</summary>
    public Shape Paint(Func<Vector3, Vector3, Color, Color> rule)
    {
        for (var i = 0; i < _faces.Count; i++)
        {
            var face = _faces[i];
            _faces[i] = face with { Color = rule(CenterOf(face), NormalOf(face), face.Color) };
        }
        return this;
    }

    /// <summary>Makes the lower part darker, as if less light came there.</summary>
    public Shape Ground(float amount = 0.25f, float height = 0)
    {
        var (low, size) = (Bounds.Min.Y, height > 0 ? height : Math.Max(Bounds.Size.Y, 1e-6f));
        return Paint((center, _, old) => old.Shade(-amount * (1 - Math.Clamp((center.Y - low) / size, 0, 1))));
    }

    /// <summary>Makes each face a little lighter or darker than its neighbours; those on one plane look like one.</summary>
    public Shape Speckle(int seed, float amount = 0.06f)
    {
        return Paint((_, normal, old) =>
        {
            var plane = Vector3.Round(normal * 16);
            var hash = unchecked((uint)((int)plane.X * 73856093 ^ (int)plane.Y * 19349663 ^ (int)plane.Z * 83492791 ^ (seed + 1) * 50331653) * 2654435761u);
            return old.Shade(((hash >> 16) / 32768f - 1) * amount);
        });
    }

    /// <summary>
    /// Gives all faces the light of level ground: thin leaves look calmer that way. As both of their sides are alike then, one is enough.
    /// </summary>
    public Shape LitFromAbove()
    {
        _isLitFromAbove = true;
        var kept = 0;
        for (var i = 0; i < _faces.Count; i++)
        {
            var face = _faces[i];
            if (kept == 0 || !face.IsBackOf(_faces[kept - 1]))
                _faces[kept++] = face;
            else if (NormalOf(face).Y > NormalOf(_faces[kept - 1]).Y)
                _faces[kept - 1] = face;
        }

        _faces.RemoveRange(kept, _faces.Count - kept);
        return this;
    }

    /// <summary>Lets all faces so far shine by themselves, such as a lit window.</summary>
    public Shape Shining() => Paint(static (_, _, old) => old.WithAlpha(0));

    /// <summary>All points follow one bone.</summary>
    public Shape Follow(int bone) => Follow(_ => SkinWeights.Rigid(bone));

    public Shape Follow(Func<Vector3, SkinWeights> rule)
    {
        for (var i = 0; i < _points.Count; i++)
            _weights[i] = rule(_points[i]);
        return this;
    }

    /// <summary>The finished mesh: every face has corners of its own.</summary>
    public Mesh ToMesh()
    {
        var vertices = Corners(out var indices, out _);
        return new Mesh(vertices, indices) { IsThin = _isLitFromAbove };
    }

    /// <summary>A mesh that follows the bones that <see cref="Follow(int)"/> named.</summary>
    public Mesh ToMesh(string[] bones, Matrix[] bindPoses)
    {
        var vertices = Corners(out var indices, out var points);
        var weights = Array.ConvertAll(points, point => _weights[point]);
        return new Mesh(vertices, indices, skin: new Skin(weights, bones, bindPoses)) { IsThin = _isLitFromAbove };
    }

    // Faces that lie in one plane, or all get the light from above, share the corners in which nothing differs.
    private Vertex[] Corners(out int[] indices, out int[] points)
    {
        // For each corner its face, its point and the last one before it at that point.
        var corners = WorkArrays<(int Face, int Point, int Earlier)>.Rent(_faces.Count * 4);
        var triangles = WorkArrays<int>.Rent(_faces.Count * 6);
        var latest = WorkArrays<int>.Rent(_points.Count);
        var looks = WorkArrays<(Vector3 Normal, uint Color)>.Rent(_faces.Count);
        var (count, indexCount) = (0, 0);
        latest.AsSpan(0, _points.Count).Fill(-1);
        for (var i = 0; i < _faces.Count; i++)
        {
            var face = _faces[i];
            looks[i] = (_isLitFromAbove ? Vector3.UnitY : NormalOf(face), face.Color.Packed);
            Add(i, face.A, face.B, face.C);
            if (!face.IsTriangle)
                Add(i, face.A, face.C, face.D);
        }

        var vertices = new Vertex[count];
        points = new int[count];
        for (var i = 0; i < count; i++)
        {
            var (face, point, _) = corners[i];
            points[i] = point;
            vertices[i] = new Vertex(_points[point], looks[face].Normal, default, looks[face].Color);
        }

        indices = triangles[..indexCount];
        WorkArrays<(int, int, int)>.Return(corners);
        WorkArrays<int>.Return(triangles);
        WorkArrays<int>.Return(latest);
        WorkArrays<(Vector3, uint)>.Return(looks);
        return vertices;

        // Where a leaf or a solid ends in a tip, half of a quad is nothing.
        void Add(int face, int a, int b, int c)
        {
            if (_points[a] == _points[b] || _points[b] == _points[c] || _points[c] == _points[a])
                return;
            triangles[indexCount++] = Corner(face, a);
            triangles[indexCount++] = Corner(face, b);
            triangles[indexCount++] = Corner(face, c);
        }

        int Corner(int face, int point)
        {
            var found = latest[point];
            while (found >= 0 && looks[corners[found].Face] != looks[face])
                found = corners[found].Earlier;
            if (found >= 0)
                return found;
            corners[count] = (face, point, latest[point]);
            return latest[point] = count++;
        }
    }
}
