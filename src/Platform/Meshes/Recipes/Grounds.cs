using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Meshes;

/// <summary>Ready-made ground for small scenes. Goes with the material <c>mat/terrain</c>.</summary>
public static class Grounds
{
    /// <summary>A level clearing around the origin with a trodden middle, and hills around it.</summary>
    /// <param name="size">The side in metres.</param>
    /// <param name="clearing">The radius of what is level, in metres.</param>
    /// <param name="hills">Their height in metres.</param>
    [Recipe("mesh/clearing")]
    public static Mesh Clearing(int seed = 0, float size = 60, float clearing = 14, float hills = 5) =>
        GroundMesh.Chunk(new Vector2(-size / 2), size, (int)(size / 1.25f), (x, z) => HeightOf(seed, x, z, clearing, hills), (x, z) =>
        {
            var away = new Vector2(x, z).Length();
            var worn = Math.Clamp(1.15f - away / (clearing * 0.42f) + Noise.Layered(new Vector3(x * 0.22f, seed, z * 0.22f), 2) * 0.7f, 0,
                1);
            var rocky = Math.Clamp(
                (away - clearing * 1.6f) / clearing + Noise.At(new Vector3(x * 0.12f, seed + 7, z * 0.12f)) * 1.4f - 0.3f, 0, 0.8f);
            return new Color((1 - worn) * (1 - rocky), worn, rocky * (1 - worn));
        });

    /// <summary>A round patch of grass around the origin, with the earth below it.</summary>
    [Recipe("mesh/turf")]
    public static Mesh Turf(float radius = 1, float depth = 0.12f, int corners = 28)
    {
        var (grass, earth) = (new Color(0, 1, 0).Packed, new Color(0, 0, 0).Packed);
        var vertices = new List<Vertex>(corners * 9);
        for (var i = 0; i < corners; i++)
        {
            var (a, b) = (Edge(i), Edge(i + 1));
            var (lowA, lowB) = (a * 0.86f - Vector3.UnitY * depth, b * 0.86f - Vector3.UnitY * depth);
            Add(grass, Vector3.Zero, a, b);
            Add(earth, a, lowA, lowB);
            Add(earth, a, lowB, b);
        }
        return new Mesh(vertices.ToArray(), Enumerable.Range(0, vertices.Count).ToArray());

        Vector3 Edge(int corner)
        {
            var (sin, cos) = MathF.SinCos(corner % corners * MathF.Tau / corners);
            return new Vector3(sin, 0, cos) * radius * (1 + 0.08f * Noise.At(new Vector3(sin, 3, cos) * 2));
        }

        void Add(uint color, Vector3 a, Vector3 b, Vector3 c)
        {
            var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            foreach (var corner in (ReadOnlySpan<Vector3>)[a, b, c])
                vertices.Add(new Vertex(corner, normal, default, color));
        }
    }

    /// <summary>A level square of one metre around the origin.</summary>
    [Recipe("mesh/sheet")]
    public static Mesh Sheet() => Shape.Leaf((new Vector3(0, 0, -0.5f), 1), (new Vector3(0, 0, 0.5f), 1)).ToMesh();

    /// <summary>The height of such a clearing, for what is to stand on it.</summary>
    public static float HeightOf(int seed, float x, float z, float clearing = 14, float hills = 5)
    {
        var away = new Vector2(x, z).Length();
        var rise = Math.Clamp((away - clearing) / (clearing * 1.2f), 0, 1);
        rise *= rise * (3 - 2 * rise);
        return rise * hills * (0.55f + 0.6f * Noise.Layered(new Vector3(x * 0.05f, seed + 3, z * 0.05f), 3));
    }
}
