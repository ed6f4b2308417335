using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using Murvel.Shared.Extensions;
using Vertex = Murvel.Platform.Meshes.Vertex;

namespace Murvel.Client.Places;

/// <summary>Builds the ground of one chunk, around the chunk's centre.</summary>
public static class ChunkMeshes
{
    /// <summary>Tells a seam without any grass from ground without ice. The terrain's shader knows it too.</summary>
    private const float SeamMark = 0.1f;

    /// <summary>
    /// One part for each biome. The vertex colours hold the blend, with stone along the seams of biomes, and an alpha of 0 on border
    /// chunks; the texture coordinates hold the share of ice and the tone of the grass. On a seam, a negative share of ice tells how
    /// much grass there would be, so that the biomes run into each other.
    /// </summary>
    /// <param name="resolution">Squares along a side.</param>
    public static Mesh Ground(Terrain terrain, Vector3 center, int resolution, bool isBorder)
    {
        var (side, step) = (resolution + 1, terrain.Grid.ChunkScale / resolution);
        var vertices = new Vertex[side * side];
        for (var i = 0; i < vertices.Length; i++)
        {
            var world = center + new Vector3(i % side - resolution / 2f, 0, i / side - resolution / 2f) * step;
            var (blend, isSeam, tone) = (terrain.GetVertexColor(world), IsSeam(terrain, world, step), terrain.ToneAt(world));
            if (isSeam)
                blend = Vector4.UnitX with { W = -(SeamMark + (1 - SeamMark) * blend.Y) };
            var color = new Color(blend.X, blend.Y, blend.Z, isBorder ? 0 : 1);
            vertices[i] = new Vertex(terrain.SampleTerrain3(world) - center, terrain.NormalAt(world, step), new Vector2(blend.W, tone),
                color.Packed);
        }
        var indices = Triangles(resolution);
        return terrain.Materials.Count < 2 ? new Mesh(vertices, indices, [0]) : SplitByBiom(terrain, center, vertices, indices);
    }

    /// <summary>The triangles of the ground that lie above a height: what is below is too deep to wade.</summary>
    public static Mesh Above(Mesh ground, float height)
    {
        if (ground.Bounds.Min.Y >= height)
            return ground;
        var kept = ground.Indices.Chunk(3).Where(corners => corners.All(index => ground.Vertices[index].Position.Y >= height));
        return new Mesh(ground.Vertices, [.. kept.SelectMany(static corners => corners)]);
    }

    private static int[] Triangles(int resolution)
    {
        var (side, indices) = (resolution + 1, new int[resolution * resolution * 6]);
        for (var square = 0; square < resolution * resolution; square++)
        {
            var corner = square + square / resolution;
            ReadOnlySpan<int> two = [corner, corner + side, corner + 1, corner + 1, corner + side, corner + side + 1];
            two.CopyTo(indices.AsSpan(square * 6));
        }
        return indices;
    }

    private static Mesh SplitByBiom(Terrain terrain, Vector3 center, Vertex[] vertices, int[] indices)
    {
        var triangles = indices.Chunk(3).ToLookup(corners => terrain.SampleBiomTexture(
            center + (vertices[corners[0]].Position + vertices[corners[1]].Position + vertices[corners[2]].Position) / 3));
        var (sorted, parts) = (new List<int>(indices.Length), new int[terrain.Materials.Count]);
        for (var biom = 0; biom < parts.Length; biom++)
        {
            parts[biom] = sorted.Count;
            foreach (var corners in triangles[biom])
                sorted.AddRange(corners);
        }
        return new Mesh(vertices, [.. sorted], parts);
    }

    /// <summary>The six triangles around a vertex don't all have one biome, whichever chunks they belong to.</summary>
    /// <param name="step">Metres to the next corner.</param>
    public static bool IsSeam(Terrain terrain, Vector3 world, float step)
    {
        if (terrain.Materials.Count < 2)
            return false;
        var biom = terrain.SampleBiomTexture(world + new Vector3(1, 0, 1) * step / 3);
        foreach (var (x, z) in (ReadOnlySpan<(int, int)>)[(-1, 2), (-2, 1), (-1, -1), (1, -2), (2, -1)])
        {
            if (terrain.SampleBiomTexture(world + new Vector3(x, 0, z) * step / 3) != biom)
                return true;
        }
        return false;
    }
}
