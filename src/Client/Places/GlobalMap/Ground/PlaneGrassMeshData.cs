using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Places;

/// <summary>Makes grass of flat cards, as the map is seen from above: they lie on the ground and point away from the viewer.</summary>
public sealed class PlaneGrassMeshData
{
    /// <summary>Metres.</summary>
    private const float Jitter = 0.1f;
    private const float Height = 0.05f;

    private readonly List<Vertex> _vertices = [];
    private readonly List<int> _triangles = [];

    /// <summary>From the far end, so that nearer cards cover those behind them.</summary>
    public void AddData(List<(Vector3 Place, Color Color)> spots, GrassData grassData, UniformRandom random)
    {
        spots.Sort(static (a, b) => b.Place.Z.CompareTo(a.Place.Z));
        var uv = grassData.UVPos;
        foreach (var (spot, color) in spots)
        {
            var scale = float.Lerp(grassData.ScaleMinMax.X, grassData.ScaleMinMax.Y, random.Value);
            var (x, z) = (spot.X + random.Range(-Jitter, Jitter), spot.Z + random.Range(-Jitter, Jitter));
            var (half, top, first) = (grassData.Size.X / 2 * scale, z + grassData.Size.Y * scale, _vertices.Count);
            Add(x - half, z, uv.X, uv.Z, color);
            Add(x + half, z, uv.Y, uv.Z, color);
            Add(x - half, top, uv.X, uv.W, color);
            Add(x + half, top, uv.Y, uv.W, color);
            _triangles.AddRange([first, first + 2, first + 1, first + 2, first + 3, first + 1]);
        }
    }

    public Mesh CreateMesh() => new([.. _vertices], [.. _triangles]);

    private void Add(float x, float z, float u, float v, Color color) =>
        _vertices.Add(new Vertex(new Vector3(x, Height, z), Vector3.UnitY, new Vector2(u, v), color.Packed));
}
