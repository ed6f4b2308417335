/*
 * Makes the same ground twice, as a map of heights and as a mesh, both from LevelAt, so that a
 * change there keeps them in step. The square is centred on the origin, with the pond around (6,
 * 8) and the shore towards positive z. The level falls from 0.8 to 0.1 at the deepest; the mesh
 * has its meadow at height 0 and thus its bottom at -1.75.
 */
using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Tools.Browsing;

/// <summary>A meadow with a pond and a shore, on which water can be tried out.</summary>
public static class TestGround
{
    /// <summary>The red of the meadow in the map.</summary>
    public const float Meadow = 0.8f;

    /// <summary>Metres along each side.</summary>
    public const float Size = 90;

    /// <summary>Metres from black to full red.</summary>
    public const float Height = 2.5f;

    private const int Cells = 90;

    [Recipe("tex/test_heights")]
    public static Texture MakeHeights(int size = 256)
    {
        var map = new Texture(size, size);
        for (var i = 0; i < size * size; i++)
        {
            // Measures at the middle of each pixel: with 256 of them, the first lies at about
            // -44.82, not at -45.
            var (x, z) = ((i % size + 0.5f) / size * Size - Size / 2, (i / size + 0.5f) / size * Size - Size / 2);
            map[i % size, i / size] = new Color(LevelAt(x, z), 0, 0);
        }

        return map;
    }

    [Recipe("mesh/test_ground")]
    public static Mesh MakeMesh()
    {
        var (vertices, indices) = (new List<Vertex>(), new List<int>());
        for (var i = 0; i < (Cells + 1) * (Cells + 1); i++)
        {
            var (column, row) = (i % (Cells + 1), i / (Cells + 1));
            var (x, z) = ((column / (float)Cells - 0.5f) * Size, (row / (float)Cells - 0.5f) * Size);
            // The heights are taken one metre apart, which is why 1 is the upward part; another
            // spacing needs another value there.
            var slope = new Vector3(HeightAt(x - 0.5f, z) - HeightAt(x + 0.5f, z), 1, HeightAt(x, z - 0.5f) - HeightAt(x, z + 0.5f));
            vertices.Add(new Vertex(new Vector3(x, HeightAt(x, z), z), Vector3.Normalize(slope), new Vector2(column, row) / Cells, uint.MaxValue));
            // The last column and row only close the cells before them. The first cell gives the
            // triangles 0, 91, 92 and 0, 92, 1.
            if (column < Cells && row < Cells)
                indices.AddRange([i, i + Cells + 1, i + Cells + 2, i, i + Cells + 2, i + 1]);
        }

        return new Mesh([.. vertices], [.. indices]);
    }

    private static float HeightAt(float x, float z) => (LevelAt(x, z) - Meadow) * Height;

    private static float LevelAt(float x, float z)
    {
        // Distance in an ellipse: the bed is flat up to 0.3, and the meadow begins at 1.2, which
        // is 6.6 metres from the middle along x.
        var fromPond = new Vector2((x - 6) / 5.5f, (z - 8) / 4.5f).Length();
        // The larger of the two counts, not their sum, so the ground never sinks by more than 0.7.
        return Meadow - 0.7f * Math.Max(1 - Step(0.3f, 1.2f, fromPond), Step(27, 40, z));
    }

    private static float Step(float from, float to, float value)
    {
        // Clamped, so values outside the range give 0 or 1. The curve is level at both ends and
        // leaves no crease there.
        var t = Math.Clamp((value - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
