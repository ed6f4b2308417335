/*
 * Scatters cards of grass over a chunk and builds them into one mesh with a part for each biome.
 * Plant walks a square grid, drops places that are too bare or on the wrong layer, and sorts the
 * remaining cards for GenerateGrassMesh. All chance comes from the generator passed in, so the
 * same seed gives the same grass only while the number and order of draws stay the same.
 */
using System.Numerics;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using Murvel.Shared.Extensions;
using Vertex = Murvel.Platform.Meshes.Vertex;

namespace Murvel.Client.Places;

/// <summary>Plants the grass of a chunk: one mesh of cards that lean back from the camera.</summary>
public sealed class TerrainGrass(Terrain terrain, LocationDescription location, int biomCount)
{
    private const float Lean = 20;

    /// <summary>
    /// The zone's Z and W are its size, not its far corner. Only the chunk's centre is tested, so a
    /// zone that misses it removes no grass.
    /// </summary>
    public bool IsGrassless(Vector3 chunkCenter) =>
        location.GrasslessZones.Any(zone => new Area(new Vector2(zone.X, zone.Y), new Vector2(zone.Z, zone.W)).Contains(chunkCenter.xz()));

    public Mesh Plant(Vector3 center, bool isBorder, UniformRandom random)
    {
        var count = location.GrassGridResolution;
        var cards = new List<GrassInfo>();
        for (var i = 0; i < count * count; i++)
        {
            // Gives the middle of each cell, measured from the chunk's centre. With 4 cells a side
            // and a chunk 20 wide, the first lies at (0 - 2 + 0.5) / 4 * 20 = -7.5.
            var offset = new Vector3(i % count - count / 2f + 0.5f, 0, i / count - count / 2f + 0.5f) / count * terrain.Grid.ChunkScale;
            var lushness = terrain.Noise.Ridges(center + offset);
            // At a density of 0.7 and a lushness of 0.5 the random value must exceed 0.6; at a
            // lushness of 0.3 or less nothing grows.
            if (random.Value * lushness <= 1 - location.GrassDensity)
                continue;
            var stray = Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(0, random.Range(0f, 360f), 0)) * random.Value * location.GrassTranslate;
            var world = terrain.SampleTerrain3(center + offset + stray);
            if (terrain.Description.TerrainMixMapGeneration != TerrainMixMapGeneration.Noise && !CheckGrassForLayers(world))
                continue;
            cards.Add(new GrassInfo(
                world - center, Angles.FromEuler(Lean, random.Range(30f, 60f), 0),
                    random.Range(location.GrassScale.X, location.GrassScale.Y) * lushness,
                terrain.ToneAt(world), isBorder, Math.Min(terrain.SampleBiomTexture(world), biomCount - 1)));
        }
        // Each part of the mesh is one unbroken run of indices, so cards of the same biome must
        // stand together.
        return GenerateGrassMesh([.. cards.OrderBy(static card => card.BiomId)], random);
    }

    private bool CheckGrassForLayers(Vector3 position) =>
        Vector4.Dot(terrain.SampleMixMap(position), new Vector4(location.GrassWeightsByLayers, 0)) > location.MinGrassWeight;

    /// <summary>
    /// Each card shows one of the four pictures of the grass texture. The second texture coordinates run over the card; the colours hold
    /// the height along it in red, the tone in green, and 1 in alpha on border chunks.
    /// </summary>
    private Mesh GenerateGrassMesh(List<GrassInfo> cards, UniformRandom random)
    {
        var vertices = new Vertex[cards.Count * GrassInfo.Corners];
        var secondUvs = new Vector2[vertices.Length];
        var indices = new List<int>(cards.Count * 6);
        foreach (var (number, card) in cards.Index())
        {
            var (picture, isMirrored, first) =
                (new Vector2(random.Next(2), random.Next(2)), random.Next(2) == 0, number * GrassInfo.Corners);
            for (var corner = 0; corner < GrassInfo.Corners; corner++)
            {
                // Corners 0 and 1 are the foot and 2 and 3 the top, which Terrain.FlexGrass relies
                // on when it tests a blade.
                var at = secondUvs[first + corner] = new Vector2(corner % 2, corner / 2);
                vertices[first + corner] = new Vertex(
                    card.Position + Vector3.Transform(new Vector3(at.X - 0.5f, at.Y, 0) * card.Size, card.Rotation), Vector3.UnitY,
                    (picture + (isMirrored ? at with { X = 1 - at.X } : at)) / 2,
                        new Color(at.Y, card.Tone / 4 + 0.5f, 1, card.IsBorder ? 1 : 0).Packed);
            }
            indices.AddRange([first, first + 2, first + 1, first + 2, first + 3, first + 1]);
        }
        // A part starts after the 6 indices of each card of a lower biome. With 3 cards of biome
        // 0, none of 1 and 2 of 2, the starts are 0, 18 and 18, so biome 1 is empty but keeps its
        // place among the materials.
        var parts = Enumerable.Range(0, biomCount).Select(biom => 6 * cards.Count(card => card.BiomId < biom));
        return new Mesh(vertices, [.. indices], [.. parts]) { SecondUvs = secondUvs };
    }
}
