using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;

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

    /// <summary>Gives all faces the light of level ground: thin leaves look calmer that way.</summary>
    public Shape LitFromAbove()
    {
        _isLitFromAbove = true;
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
    public Mesh ToMesh() => new(Corners(out var indices, out _), indices);

    /// <summary>A mesh that follows the bones that <see cref="Follow(int)"/> named.</summary>
    public Mesh ToMesh(string[] bones, Matrix[] bindPoses)
    {
        var vertices = Corners(out var indices, out var weights);
        return new Mesh(vertices, indices, skin: new Skin(weights, bones, bindPoses));
    }

    private Vertex[] Corners(out int[] indices, out SkinWeights[] weights)
    {
        var vertices = new List<Vertex>(_faces.Count * 4);
        var triangles = new List<int>(_faces.Count * 6);
        var follows = new List<SkinWeights>(_faces.Count * 4);
        foreach (var face in _faces)
        {
            var first = vertices.Count;
            var normal = _isLitFromAbove ? Vector3.UnitY : NormalOf(face);
            var color = face.Color.Packed;
            foreach (var point in (ReadOnlySpan<int>)[face.A, face.B, face.C, face.D])
            {
                if (point < 0)
                    continue;
                vertices.Add(new Vertex(_points[point], normal, default, color));
                follows.Add(_weights[point]);
            }
            triangles.AddRange([first, first + 1, first + 2]);
            if (!face.IsTriangle)
                triangles.AddRange([first, first + 2, first + 3]);
        }
        indices = triangles.ToArray();
        weights = follows.ToArray();
        return vertices.ToArray();
    }
}
