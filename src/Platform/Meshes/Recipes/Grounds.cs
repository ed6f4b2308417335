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
