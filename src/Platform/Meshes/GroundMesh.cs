using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Meshes;

/// <summary>Ground built from functions of x and z, for the material <c>mat/terrain</c>.</summary>
public static class GroundMesh
{
    /// <summary>A square piece of ground.</summary>
    /// <param name="corner">Where its lowest x and z lie; the functions are asked for points from there on.</param>
    /// <param name="size">Its side in metres.</param>
    /// <param name="cells">Squares along a side.</param>
    /// <param name="height">Metres at x and z.</param>
    /// <param name="kinds">
    /// The mix of ground at x and z: the parts of grass, earth and stone as red, green and blue; the rest is sand.
    /// </param>
    public static Mesh Chunk(Vector2 corner, float size, int cells, Func<float, float, float> height, Func<float, float, Color> kinds)
    {
        var step = size / cells;
        var side = cells + 1;
        var points = new Vector3[side * side];
        var colors = new uint[side * side];
        for (var i = 0; i < points.Length; i++)
        {
            var (x, z) = (corner.X + i % side * step, corner.Y + i / side * step);
            points[i] = new Vector3(x, height(x, z), z);
            colors[i] = Blend(kinds(x, z)).Packed;
        }
        var vertices = new List<Vertex>(cells * cells * 6);
        for (var z = 0; z < cells; z++)
        {
            for (var x = 0; x < cells; x++)
            {
                var at = z * side + x;
                // Diagonals take turns, so that slopes show no grain.
                if ((x + z & 1) == 0)
                {
                    AddTriangle(at, at + side, at + side + 1);
                    AddTriangle(at, at + side + 1, at + 1);
                }
                else
                {
                    AddTriangle(at, at + side, at + 1);
                    AddTriangle(at + 1, at + side, at + side + 1);
                }
            }
        }
        return new Mesh(vertices.ToArray(), Enumerable.Range(0, vertices.Count).ToArray());

        void AddTriangle(int a, int b, int c)
        {
            var normal = Vector3.Normalize(Vector3.Cross(points[b] - points[a], points[c] - points[a]));
            foreach (var corner in (ReadOnlySpan<int>)[a, b, c])
                vertices.Add(new Vertex(points[corner], normal, new Vector2(0, Noise.At(points[corner] * 0.07f)), colors[corner]));
        }
    }

    /// <summary>As the shader reads it: stone, grass, sand.</summary>
    private static Color Blend(Color parts) => new(parts.B, parts.R, 1 - parts.R - parts.G - parts.B);
}
