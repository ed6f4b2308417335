using System.Numerics;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;
using Murvel.Shared.Extensions;
using Vertex = Murvel.Platform.Meshes.Vertex;

namespace Murvel.Client.Places;

/// <summary>How a blend colour becomes the weights of the layers of ground.</summary>
public enum LayersBlending { MixMap, MixMapAndTriplanar, Custom }

/// <summary>Ground whose heights and layers come from noise or from maps.</summary>
public sealed class Terrain(Transform root, TerrainGrid grid, LocationTerrainDescription description, TerrainNoise noise)
    : BaseTerrain(root, grid)
{
    /// <summary>The value of a drawn height map that stands for level ground.</summary>
    public const float HeightMapMidValue = 127f / 255;

    /// <summary>Metres by which flexed grass sinks.</summary>
    private const float FlexDepth = 5;

    /// <summary>Metres from level beyond which triplanar ground counts as a slope.</summary>
    private const float LevelTolerance = 0.05f;

    private TerrainMap? _heightMap;
    private TerrainMap? _mixMap;
    private TerrainMap? _biomMask;
    private TerrainMap? _tones;
    private Texture? _heightTexture;

    public LocationTerrainDescription Description => description;

    public TerrainNoise Noise => noise;

    public LayersBlending LayersBlending { get; } = description switch
    {
        { TerrainType: TerrainType.None, TerrainMixMapGeneration: TerrainMixMapGeneration.Custom } => LayersBlending.Custom,
        { TerrainType: TerrainType.RegularTriplanar or TerrainType.BiomsTriplanar } => LayersBlending.MixMapAndTriplanar,
        _ => LayersBlending.MixMap,
    };

    /// <summary>One for each biome.</summary>
    public IReadOnlyList<Material> Materials { get; init; } = [];

    public override Texture? HeightMap => _heightTexture ??= _heightMap?.ToTexture();

    public override Vector4 HeightMapData => new(description.TerrainHeight, HeightOfZero, 0, 0);

    // The middles of the outermost texels lie on the edges of the terrain.
    public override Vector4 HeightMapST => _heightMap is { } map
        ? new Vector4((map.Columns - 1) / (map.Size.X * map.Columns), (map.Rows - 1) / (map.Size.Y * map.Rows), 0.5f, 0.5f)
        : base.HeightMapST;

    private float HeightOfZero =>
        description is { TerrainHeightMapGeneration: TerrainHeightMapGeneration.Draw, TerrainType: not TerrainType.None }
        ? -description.TerrainHeight * HeightMapMidValue
        : description.TerrainHeightSamplingOffset;

    public void SetTerrainMasks(TerrainMap? heightMap, TerrainMap? mixMap, TerrainMap? biomMask, TerrainMap? tones = null) =>
        (_heightMap, _mixMap, _biomMask, _tones, _heightTexture) = (heightMap, mixMap, biomMask, tones, null);

    /// <summary>From -1 where the grass is lush to 1 where it is sunburnt, and beyond where stamps make it another kind.</summary>
    public float ToneAt(Vector3 world) =>
        Platform.Mathematics.Noise.Layered(noise.ShiftC + world with { Y = 0 } * 0.07f, 2) + (_tones?.Sample(world).X ?? 0);

    public override float SampleTerrain1(Vector3 position)
    {
        if (_heightMap is not null)
            return _heightMap.Sample(position).X * description.TerrainHeight + HeightOfZero;
        if (description.TerrainHeightMapGeneration != TerrainHeightMapGeneration.Noise)
            return 0;
        // The mesh is made of samples at height 0, so the height of whoever asks must not enter the noise.
        var (a, b) = noise.GetRiggedBillowValue(position with { Y = 0 });
        return Math.Clamp(2 * a * (1 - b) - 0.75f, 0, 1) / 2;
    }

    /// <summary>Green for grass, which covers red for stone, which covers earth. Drawn maps add blue for sand and alpha for ice.</summary>
    public Vector4 GetVertexColor(Vector3 position)
    {
        if (_mixMap is not null)
            return _mixMap.Sample(position);
        var (a, b) = noise.GetRiggedBillowValue(position with { Y = 0 });
        (a, b) = (Math.Clamp(a, 0, 1), Math.Clamp(b, 0, 1));
        return new Vector4(a * (1 - b), b, 0, 0);
    }

    public override Vector4 SampleMixMap(Vector3 position)
    {
        var blend = Vector4.Clamp(GetVertexColor(position), Vector4.Zero, Vector4.One);
        var (stone, grass) = (blend.X, blend.Y);
        return LayersBlending switch
        {
            LayersBlending.MixMap => new Vector4(grass, (1 - stone) * (1 - grass), stone * (1 - grass), 0),
            LayersBlending.Custom => new Vector4(1 - stone, stone, 0, 0),
            _ => MathF.Abs(position.Y) > LevelTolerance ? Vector4.UnitY : new Vector4(grass, 0, 1 - grass, 0),
        };
    }

    public override Vector4 SampleStepFxMap(Vector3 position) => _mixMap?.Nearest(position) ?? default;

    public override int SampleBiomTexture(Vector3 position)
    {
        if (Materials.Count < 2 || _biomMask is null)
            return 0;
        var mask = _biomMask.Sample(position);
        var most = Math.Max(mask.X, Math.Max(mask.Y, mask.Z));
        return most <= 0 ? 0 : most == mask.X ? 1 : most == mask.Y ? 2 : 3;
    }

    /// <summary>Zones overlap where buildings stand side by side: a blade comes up again when the last of them has gone.</summary>
    public override void FlexGrass(Area zone, bool flex)
    {
        foreach (var chunk in Chunks)
        {
            var reach = new Vector2(Grid.ChunkScale);
            var center = chunk.Transform.Position.xz();
            if (chunk.GrassMesh is { } mesh && !zone.Clip(new Area(center - reach, 2 * reach)).IsEmpty)
                FlexGrass(mesh, zone with { Min = zone.Min - center }, flex);
        }
    }

    public override void Dispose()
    {
        _heightTexture?.Release();
        base.Dispose();
    }

    private static void FlexGrass(Mesh mesh, Area localZone, bool flex)
    {
        var changed = false;
        for (var first = 0; first < mesh.Vertices.Length; first += GrassInfo.Corners)
        {
            var blade = mesh.Vertices.AsSpan(first, GrassInfo.Corners);
            if (!localZone.Contains(blade[2].Position.xz()) && !localZone.Contains(blade[3].Position.xz()))
                continue;
            changed = true;
            foreach (ref var corner in blade)
                corner.Position += Vector3.UnitY * (flex ? -FlexDepth : FlexDepth);
        }
        if (changed)
            mesh.Changed();
    }
}
