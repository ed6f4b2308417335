/*
 * Covers an island with grass: for each authored kind, Grow lets MeshGenerator scatter spots and
 * turns the clusters that hold any into scene objects with a mesh. One random generator with a
 * fixed seed runs through all kinds, so their order in the array affects the result.
 */
using Murvel.Client.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Covers the land of the world map with grass, the same each time.</summary>
public sealed class MobileTerrain : ControllerBase
{
    /// <summary>By so much it is darker than the ground.</summary>
    private const float Shade = -0.16f;

    /// <summary>Metres.</summary>
    [Authored] private int _clusterSize = 45;
    [Authored] private GrassData[] _grass = [];

    public void Grow(IslandModel island)
    {
        var (area, random, gaps) = (island.Shape.Bounds, new UniformRandom(1), new NoiseParam());
        foreach (var kind in _grass)
        {
            // Takes over the first kind's noise with the offset drawn when that kind was
            // scattered. GenerateGrassMesh inverts it, so this kind grows where the first is
            // sparse.
            if (kind.FillsGaps)
                NoiseTerrain.SyncNoise(gaps, _grass[0].GrassGrowthNoise);
            var clusters = MeshGenerator.GenerateGrassMesh(
                area.Size * MapScale.Metres, area.Center * MapScale.Metres, kind, spot => island.GrassAt(spot)?.Shade(Shade), _clusterSize, random,
                kind.FillsGaps ? gaps : null);
            foreach (var cluster in clusters.Where(static cluster => cluster.Spots.Count > 0))
            {
                new SceneObject(Stage, "Grass", Owner).Add<MeshRenderer>(grass =>
                    (grass.Mesh, grass.Material, grass.Shadows) = (cluster.MeshData.CreateMesh(), kind.Material, ShadowMode.Off));
            }
        }
    }
}
