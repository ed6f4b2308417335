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
    public void AddData(List<Vector3> spots, GrassData grassData, UniformRandom random)
    {
        spots.Sort(static (a, b) => b.Z.CompareTo(a.Z));
        var uv = grassData.UVPos;
        foreach (var spot in spots)
        {
            var scale = float.Lerp(grassData.ScaleMinMax.X, grassData.ScaleMinMax.Y, random.Value);
            var (x, z) = (spot.X + random.Range(-Jitter, Jitter), spot.Z + random.Range(-Jitter, Jitter));
            var (half, top, first) = (grassData.Size.X / 2 * scale, z + grassData.Size.Y * scale, _vertices.Count);
            Add(x - half, z, uv.X, uv.Z);
            Add(x + half, z, uv.Y, uv.Z);
            Add(x - half, top, uv.X, uv.W);
            Add(x + half, top, uv.Y, uv.W);
            _triangles.AddRange([first, first + 2, first + 1, first + 2, first + 3, first + 1]);
        }
    }

    public Mesh CreateMesh() => new([.. _vertices], [.. _triangles]);

    private void Add(float x, float z, float u, float v) =>
        _vertices.Add(new Vertex(new Vector3(x, Height, z), Vector3.UnitY, new Vector2(u, v), Color.White.Packed));
}
