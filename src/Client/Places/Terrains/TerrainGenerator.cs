/*
 * Turns a location's description and the stamps on it into a finished terrain. Generate sets up
 * the grid and the terrain, then gives it its maps, since the heights, layers and biomes of ground
 * and grass are sampled from them. The chunks come next, as empty scene objects that ground,
 * colliders and grass are hung on. Meshes are computed in parallel by ForAll, while scene objects
 * are made afterwards on the calling thread. Floors that join the navigation are kept in
 * _navMeshGridObjects until Dispose takes them out again.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>Builds the ground of a location: its maps, then the chunks with their meshes and colliders, then the grass.</summary>
public sealed class TerrainGenerator(Stage stage, LocationModel location, LocationContainer container)
{
    /// <summary>Metres of water through which one can wade.</summary>
    public const float WadingDepth = 0.45f;

    private readonly LocationDescription _description = location.Description;
    private readonly List<NavMeshGridIntegrationObject> _navMeshGridObjects = [];

    private LocationTerrainDescription TerrainDescription => _description.TerrainDescription;

    /// <summary>
    /// Decides which of two floors is used: a collider on each eligible chunk, or the container's
    /// single LocationCollider. CreateGround keeps them exclusive, so the answer must not change
    /// while it runs.
    /// </summary>
    private bool TerrainHasOwnCollider =>
        !IsNative && TerrainDescription.AllowMeshCollider
        && (TerrainDescription.TerrainMixMapGeneration == TerrainMixMapGeneration.Draw || HasBioms);

    /// <summary>A level, painted floor without outer chunks, biomes or grass, whatever else the description says.</summary>
    private bool IsNative => TerrainDescription.GenerateNativeTerrain;

    private bool HasBioms => !IsNative && TerrainDescription.TerrainType is TerrainType.Bioms or TerrainType.BiomsTriplanar;

    /// <summary>The meshes are built on several cores, so this takes no longer than a slice of the loading.</summary>
    public Terrain Generate(IReadOnlyList<StampShape> stamps, NavMeshGridIntegrator navigation, bool generateGrass)
    {
        var grid = new TerrainGrid(
            LocationDescription.ChunkScale, _description.ChunksCountX, _description.ChunksCountZ,
            IsNative ? 0 : _description.OuterChunkCountX, IsNative ? 0 : _description.OuterChunkCountZ);
        var terrain = new Terrain(container.Transform, grid, TerrainDescription, TerrainNoise.Of(location))
        {
            Materials = LoadMaterials(TerrainDescription.BiomTerrainMaterialIds),
        };
        terrain.SetTerrainScrollSpeed(_description.TerrainScrollSpeed);
        DrawMaps(terrain, stamps);
        CreateChunks(terrain);
        // With TerrainType.None a terrain that isn't native gets no ground meshes, and the
        // container's collider is left as it was. Its chunks exist all the same, and grass can
        // still be planted on them.
        if (TerrainDescription.TerrainType != TerrainType.None || IsNative)
            CreateGround(terrain, navigation);
        if (generateGrass && !IsNative && LoadMaterials(TerrainDescription.BiomGrassMaterialIds) is { Count: > 0 } grass)
            GenerateGrass(terrain, grass);
        return terrain;
    }

    /// <summary>
    /// Undoes only what MakeWalkable registered; the chunks and their meshes aren't destroyed here.
    /// The list is emptied, so a second call does nothing.
    /// </summary>
    public void Dispose()
    {
        foreach (var part in _navMeshGridObjects)
            part.RemoveNavMeshGridComponentsIntegration();
        _navMeshGridObjects.Clear();
    }

    /// <summary>
    /// Runs build for several chunks at once and returns when all are done. Each call writes only
    /// its own slot, so no lock is needed and the meshes keep the order of the chunks, which the
    /// callers' Zip relies on. What build does must not change shared state, such as a common
    /// random generator.
    /// </summary>
    private static Mesh[] ForAll(List<LocationChunk> chunks, Func<LocationChunk, Mesh> build)
    {
        var meshes = new Mesh[chunks.Count];
        Parallel.For(0, meshes.Length, i => meshes[i] = build(chunks[i]));
        return meshes;
    }

    /// <summary>
    /// Addresses that yield no material are dropped, so the list can be shorter than the addresses.
    /// Go by its Count, as the grass does when it caps biome indexes.
    /// </summary>
    private List<Material> LoadMaterials(IEnumerable<string> addresses) =>
        [.. addresses.Select(stage.Assets.Load<Material>).OfType<Material>()];

    private void DrawMaps(Terrain terrain, IReadOnlyList<StampShape> stamps)
    {
        // The ground meshes are built with the same ChunkRes. The painter's maps have one point
        // more than there are squares: 3 columns of 10 squares give 31 points across.
        var painter = new ProceduralTerrainTexture(terrain.Grid, _description.ChunkRes, TerrainDescription, terrain.Noise, stamps);
        if (IsNative)
        {
            terrain.SetTerrainMasks(null, painter.DrawMix(null), null);
            return;
        }

        // Draw paints the stamps over the loaded map, or over level ground if there is none,
        // whereas Custom takes the loaded map as it is. Null leaves the terrain to work out its
        // heights without a map.
        var heights = TerrainDescription.TerrainHeightMapGeneration switch
        {
            TerrainHeightMapGeneration.Draw => painter.DrawHeights(Load(TerrainDescription.CustomHeightMapPath)),
            TerrainHeightMapGeneration.Custom => Load(TerrainDescription.CustomHeightMapPath),
            _ => null,
        };
        var mix = TerrainDescription.TerrainMixMapGeneration switch
        {
            TerrainMixMapGeneration.Draw => painter.DrawMix(Load(TerrainDescription.CustomSplatMapPath)),
            TerrainMixMapGeneration.Custom => Load(TerrainDescription.CustomSplatMapPath),
            _ => null,
        };
        // Without a biome mask SampleBiomTexture answers 0 everywhere, so only the first material
        // is chosen.
        terrain.SetTerrainMasks(heights, mix,
            HasBioms ? painter.DrawBioms(location.GenContext?.Voronoi, _description.BiomDistribution) : null, painter.DrawTones());

        // An empty address or a texture that can't be found gives null, which the callers take as
        // having no handmade map. Loaded maps are laid over PlayableSize, while the painter's own
        // maps span the grid's Size.
        TerrainMap? Load(string address) => address.Length > 0 && stage.Assets.Load<Texture>(address) is { } texture
            ? TerrainMap.Of(texture, terrain.Grid.PlayableSize)
            : null;
    }

    private void CreateChunks(Terrain terrain)
    {
        var grid = terrain.Grid;
        var chunks = new LocationChunk[grid.Columns, grid.Rows];
        for (var z = 0; z < grid.Rows; z++)
        {
            for (var x = 0; x < grid.Columns; x++)
            {
                var obj = new SceneObject(stage, $"Chunk({x}, {z})", container.LocationTransform.Owner)
                {
                    Layer = Layers.Find("ShadowCasterDynamic"),
                };
                obj.Transform.Position = grid.CenterOf(x, z);
                // Rings 0 and below are border and ring 1 is the frontier, so no chunk is both;
                // from ring 2 on it is neither.
                chunks[x, z] = new LocationChunk(obj, x, z, isBorder: grid.RingOf(x, z) <= 0, isFrontier: grid.RingOf(x, z) == 1);
            }
        }
        terrain.Chunks = chunks;
    }

    private static void WarmUp(MeshRenderer renderer) => GameManager.Instance?.ShaderVariantsController.WarmUpManually(new(renderer));

    private void CreateGround(Terrain terrain, NavMeshGridIntegrator navigation)
    {
        List<LocationChunk> chunks = [.. terrain.Chunks.Cast<LocationChunk>()];
        var meshes = ForAll(chunks,
            chunk => ChunkMeshes.Ground(terrain, terrain.Grid.CenterOf(chunk.X, chunk.Z), _description.ChunkRes, chunk.IsBorder));
        foreach (var (chunk, mesh) in chunks.Zip(meshes))
        {
            var isLevel = mesh.Bounds.Size.Y < 0.01f;
            chunk.Renderer = chunk.Obj.Add<MeshRenderer>(renderer =>
                (renderer.Mesh, renderer.Materials, renderer.Shadows) =
                    (mesh, terrain.Materials, isLevel ? ShadowMode.Off : ShadowMode.On));
            WarmUp(chunk.Renderer);
            // Only a chunk that the terrain finds again at its own position gets a collider.
            if (TerrainHasOwnCollider && terrain.GetChunk(chunk.Transform.Position.xz()) == chunk)
                AddChunkCollider(chunk, mesh, isLevel, navigation);
        }
        if (container.LocationCollider is not { } floor)
            return;
        // Exactly one kind of floor is active. If both were, bodies and paths would meet two
        // surfaces in the same place.
        floor.Owner.SetActive(!TerrainHasOwnCollider);
        floor.Size = terrain.Grid.PlayableSize.ToV3(floor.Size.Y);
        if (!TerrainHasOwnCollider)
            MakeWalkable(floor.Owner, null, navigation);
    }

    /// <summary>Most chunks are level, and a box costs the physics and the paths far less than 200 triangles.</summary>
    private void AddChunkCollider(LocationChunk chunk, Mesh mesh, bool isLevel, NavMeshGridIntegrator navigation)
    {
        // The box for level ground is 1 high, with its centre half of that below the mesh's. Its
        // top therefore lies at ground height: for ground at 0 it reaches from -1 to 0.
        var floor = new SceneObject(stage, "ch_col", chunk.Obj);
        // Ground deeper than one can wade is left out of the paths but keeps its collider. With
        // the water at height 2 the limit is 1.55; without water, float.MinValue cuts nothing off.
        var walkable = ChunkMeshes.Above(mesh, _description.ForcedWaterEnabled ? _description.WaterPlaneY - WadingDepth : float.MinValue);
        if (isLevel)
            floor.Add<BoxCollider>(box =>
                (box.Size, box.Center) = (mesh.Bounds.Size with { Y = 1 }, mesh.Bounds.Center - Vector3.UnitY / 2));
        else
            floor.Add<MeshCollider>(surface => surface.Mesh = mesh);
        // Nothing is registered for a chunk that is wholly too deep. If Above hands back the mesh
        // itself, nothing was cut, and the plain modifier for the whole collider will do.
        if (walkable.Indices.Length > 0)
            MakeWalkable(floor, walkable == mesh ? null : walkable, navigation);
    }

    /// <param name="part">What can be walked on, where that is less than the object's collider.</param>
    private void MakeWalkable(SceneObject floor, Mesh? part, NavMeshGridIntegrator navigation)
    {
        if (part is null)
            floor.Add<NavMeshGridModifier>(modifier => modifier.Walkable = true);
        else
            floor.Add<NavMeshGridModifierMesh>(modifier => (modifier.Walkable, modifier.Mesh) = (true, part));
        // The modifier is already on the object when it is integrated. A null result means that
        // nothing was placed, so there is nothing for Dispose to remove.
        floor.Add<NavMeshGridComposite>();
        if (navigation.IntegrateNavMeshGridComponents(floor) is not { } placed)
            return;
        placed.SetNavMeshPlaced(true);
        _navMeshGridObjects.Add(placed);
    }

    private void GenerateGrass(Terrain terrain, List<Material> materials)
    {
        // The seed is drawn before the test for a display, so stage.Random advances equally with
        // and without one, and later draws from it don't differ.
        var (grass, grid, seed) = (new TerrainGrass(terrain, _description, materials.Count), terrain.Grid, stage.Random.Next());
        if (stage.Display is null)
            return; // Nobody sees it, and it is most of the work.

        List<LocationChunk> chunks =
            [.. terrain.Chunks.Cast<LocationChunk>().Where(chunk => !grass.IsGrassless(grid.CenterOf(chunk.X, chunk.Z)))];
        // Each chunk has its own generator, seeded from its coordinates, so the grass doesn't
        // depend on which thread runs first. Chunk (1, 2) mixes 7919 + 209458 = 217377 into the
        // seed.
        var meshes = ForAll(
            chunks, chunk => grass.Plant(grid.CenterOf(chunk.X, chunk.Z), chunk.IsBorder,
                new UniformRandom(seed ^ (chunk.X * 7919 + chunk.Z * 104729))));
        foreach (var (chunk, mesh) in chunks.Zip(meshes))
        {
            // Terrain.FlexGrass moves the vertices of this mesh later. Chunks left out above keep
            // null here and are passed over there.
            chunk.GrassMesh = mesh;
            new SceneObject(stage, "Grass", chunk.Obj).Add<MeshRenderer>(
                renderer => (renderer.Mesh, renderer.Materials, renderer.Shadows) = (mesh, materials, ShadowMode.Off));
        }
    }
}
