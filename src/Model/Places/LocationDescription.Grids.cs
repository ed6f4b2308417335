using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <content>The location's size, and the grids that follow from it. All are centred on the origin.</content>
public sealed partial class LocationDescription
{
    /// <summary>The side of a chunk in metres.</summary>
    public const int ChunkScale = 10;

    /// <summary>The side of a builder cell in metres.</summary>
    public const int GridCellSize = 2;

    private const int BuilderCellsPerChunk = ChunkScale / GridCellSize;

    /// <summary>Builder cells at each edge in which nothing can be built.</summary>
    private const int BuilderMargin = 6;

    /// <summary>Chunks at each edge by which the scene's grid reaches beyond the location.</summary>
    private const int SceneMargin = 5;

    private const int WorldBuilderCells = 30000;
    private const float BorderHeight = 10;

    /// <summary>The resolution of the terrain in one chunk.</summary>
    public int ChunkRes { get; private set; }

    public int ChunksCountX { get; private set; }

    public int ChunksCountZ { get; private set; }

    /// <summary>Terrain that is only drawn, outside of the playable chunks.</summary>
    public int OuterChunkCountX { get; private set; }

    /// <inheritdoc cref="OuterChunkCountX"/>
    public int OuterChunkCountZ { get; private set; }

    public float MapSizeX => ChunksCountX * ChunkScale;

    public float MapSizeZ => ChunksCountZ * ChunkScale;

    /// <summary>The chunks less their outermost ring.</summary>
    public (Vector3 Center, Vector3 Extents) BorderBounds { get; private set; }

    public SimpleGrid ChunksGrid { get; private set; }

    /// <summary>Cells of one metre within the border.</summary>
    public SimpleGrid ObjectsGrid { get; private set; }

    public SimpleGrid BuildingsGrid { get; private set; }

    public SpaceTransform ChunksGridSpaceTransformOriginal { get; private set; }

    public SpaceTransform ChunksGridSpaceTransform { get; private set; }

    public SpaceTransform BuilderGridSpaceTransform { get; private set; }

    /// <summary>The builder's grid, continued far beyond the location.</summary>
    public SpaceTransform BuilderGridSpaceTransformWorld { get; private set; }

    [MemberNotNull(
        nameof(ChunksGrid), nameof(ObjectsGrid), nameof(BuildingsGrid), nameof(ChunksGridSpaceTransformOriginal),
        nameof(ChunksGridSpaceTransform), nameof(BuilderGridSpaceTransform), nameof(BuilderGridSpaceTransformWorld))]
    private void ReadGrids(RawNode node)
    {
        ChunkRes = node.RequireInt("chunk_res");
        var x = ChunksCountX = node.RequireInt("chunks_count_x");
        var z = ChunksCountZ = node.RequireInt("chunks_count_z");
        OuterChunkCountX = node.GetInt("outer_chunk_count_x");
        OuterChunkCountZ = node.GetInt("outer_chunk_count_z");

        ChunksGrid = new SimpleGrid(ChunkScale, x, z);
        ChunksGridSpaceTransformOriginal = Centred(ChunkScale, x, z);
        ChunksGridSpaceTransform = Centred(ChunkScale, x + 2 * SceneMargin, z + 2 * SceneMargin);
        ObjectsGrid = new SimpleGrid(1, (x - 2) * ChunkScale, (z - 2) * ChunkScale);
        BorderBounds = Centred(ChunkScale, x - 2, z - 2).ToBounds(0, BorderHeight);

        var columns = x * BuilderCellsPerChunk - 2 * BuilderMargin;
        var rows = z * BuilderCellsPerChunk - 2 * BuilderMargin;
        BuildingsGrid = new SimpleGrid(GridCellSize, columns, rows);
        BuilderGridSpaceTransform = Centred(GridCellSize, columns, rows);

        // With an odd number of cells the origin lies in the middle of one.
        var corner = -new Vector2(WorldBuilderCells + (columns & 1), WorldBuilderCells + (rows & 1)) * GridCellSize / 2;
        BuilderGridSpaceTransformWorld = SpaceTransform.CreateQuad(corner, GridCellSize, WorldBuilderCells);
    }

    private static SpaceTransform Centred(float cellSize, int columns, int rows) =>
        new(new Vector2(columns, rows) * cellSize / -2, cellSize, columns, rows);
}
