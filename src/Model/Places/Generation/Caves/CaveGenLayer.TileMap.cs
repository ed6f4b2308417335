/*
 * Turns the dug graph into a cell map and then into bit flags in cave.Tiles. CreateTileMap runs
 * the steps: MakeCaverns carves rooms, walls and corridors into the cells, the flags are derived
 * from them, rails are added, and ColorWalls flood-fills the rock with colours. The order matters,
 * since the flags are assigned and the later steps only add bits with OR. Landmarks must be
 * assigned beforehand, because GetWallChance reads them.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>From the dug graph to the bits that tiles are matched against.</summary>
public sealed partial class CaveGenLayer
{
    public const int WallBit = 1;
    public const int MapBorderBit = 16;
    public const int RailsBit = 32;
    public const int WallColorBits = FirstColor | SecondColor;
    public const int VertexBorderBit = 512;

    private const int FirstColor = 64;
    private const int SecondColor = 128;

    /// <summary>That a cell starts as rock: 0 makes a clear room, 1 leaves nothing but the corridors.</summary>
    public float CrossWallChance { get; } = descrNode.GetFloat("CrossWallChance");

    public float DeadEndWallChance { get; } = descrNode.GetFloat("DeadEndWallChance");

    public float CorridorWallChance { get; } = descrNode.GetFloat("CorridorWallChance");

    /// <summary>0 or 1 for the first or the second colour; any other number lets them take turns.</summary>
    public int OuterWallsColor { get; } = descrNode.GetInt("OuterWallsColor");

    public int InnerWallsColor { get; } = descrNode.GetInt("InnerWallsColor");

    /// <summary>
    /// When colours take turns, even counts give the first and odd ones the second: the outer rock
    /// has count 0 and the first island 1, so these two differ if both modes alternate.
    /// </summary>
    private static int GetWallsColor(int colorsMode, int colored) =>
        (colorsMode is 0 or 1 ? colorsMode : colored % 2) == 0 ? FirstColor : SecondColor;

    private static bool IsUncoloredWall(int tile) => (tile & (WallBit | WallColorBits)) == WallBit;

    /// <summary>
    /// Spreads breadth first over all eight neighbours, so rock that touches only at a corner
    /// belongs together.
    /// </summary>
    private static void ColorWallConnComponents(CaveCellAutomate cave, int x, int y, int color)
    {
        cave.Tiles[x, y] |= color;
        var queue = new Queue<(int X, int Y)>([(x, y)]);
        while (queue.TryDequeue(out var cell))
        {
            for (var i = cell.X - 1; i <= cell.X + 1; i++)
                for (var j = cell.Y - 1; j <= cell.Y + 1; j++)
                {
                    if (!cave.Contains(i, j) || !IsUncoloredWall(cave.Tiles[i, j]))
                        continue;
                    // Coloured before it is queued, so the test above keeps a cell from being
                    // queued twice.
                    cave.Tiles[i, j] |= color;
                    queue.Enqueue((i, j));
                }
        }
    }

    /// <summary>
    /// A vertex in a corner of the graph gets an opening on each of its outer sides. The target
    /// lies one vertex outside, and cells beyond the grid are clipped.
    /// </summary>
    private static void OpenToOutside(CaveCellAutomate cave, CaveGraph graph, int x, int y)
    {
        if (x == 0)
            cave.AddCorridor(x, y, -1, y);
        if (y == 0)
            cave.AddCorridor(x, y, x, -1);
        if (x == graph.SizeX - 1)
            cave.AddCorridor(x, y, graph.SizeX, y);
        if (y == graph.SizeY - 1)
            cave.AddCorridor(x, y, x, graph.SizeY);
    }

    private void CreateTileMap(LocationGenContext ctx, CaveGraph graph, List<CaveVertex> rails)
    {
        const int block = CaveCellAutomate.CellsPerVertex;
        var cave = ctx.CaveCellAutomate = new CaveCellAutomate(graph.SizeX, graph.SizeY, graph.WorldCellSize / block);
        MakeCaverns(ctx, graph, cave);
        cave.RemoveUnnecessaryWalls();

        for (var x = 0; x < cave.CellSizeX; x++)
            for (var y = 0; y < cave.CellSizeY; y++)
            {
                // A wall at (5, 3) in a large cave gets 1 + 16 + 512 = 529: it is rock, 3 cells
                // from the border, and in a row shared by two blocks.
                cave.Tiles[x, y] = (cave.IsWall(x, y) ? WallBit : 0)
                    | (cave.CalcMinDistToBorder(x, y) <= block ? MapBorderBit : 0)
                    | (x % block == 0 || y % block == 0 ? VertexBorderBit : 0);
            }

        foreach (var (from, to) in rails.Zip(rails.Skip(1)))
            foreach (var (x, y) in cave.GetCorridorCells(from.X, from.Y, to.X, to.Y))
                cave.Tiles[x, y] |= RailsBit;
        ColorWalls(cave);
    }

    private void MakeCaverns(LocationGenContext ctx, CaveGraph graph, CaveCellAutomate cave)
    {
        foreach (var vertex in graph.VerticesEnumerable)
        {
            var (x, y) = vertex.Pos;
            var wallChance = GetWallChance(vertex);
            if (wallChance <= 0)
                cave.AddRoom(x, y);
            else if (wallChance < 1)
                cave.FillRandom(ctx, x, y, wallChance);
            cave.AddWalls(x, y, wallChance < 1 ? graph.GetWalls(vertex) : CaveDir.All);

            if (vertex.DeadEnd && vertex.AvailableVertices.First() is var previous)
                cave.AddDeadEndTunnel(x, y, previous.X, previous.Y);
            if (vertex.IsDug)
                OpenToOutside(cave, graph, x, y);
        }

        // Cut after all the vertices are done, since their walls would close a corridor laid
        // earlier.
        foreach (var edge in graph.EdgesEnumerable.Where(edge => edge.IsOpen))
            cave.AddCorridor(edge.V1.X, edge.V1.Y, edge.V2.X, edge.V2.Y);
        // Smoothing comes last and changes only Open and Wall cells, so corridors and fixed walls
        // stay as laid.
        cave.MakeCaverns(ctx);
    }

    /// <summary>
    /// The first match wins: a landmark's override of 0 or more, then the vertex's shape, then an
    /// even chance. A negative override counts as none.
    /// </summary>
    private float GetWallChance(CaveVertex v) =>
        FindLmById(v.LandMark) is { OverrideWallChance: >= 0 } landmark ? landmark.OverrideWallChance
        : v.Cross ? CrossWallChance
        : v.DeadEnd ? DeadEndWallChance
        : v.Corridor ? CorridorWallChance
        : 0.5f;

    /// <summary>Gives the rock around the cave one colour, and each island of rock within it one.</summary>
    private void ColorWalls(CaveCellAutomate cave)
    {
        ColorWallConnComponents(cave, 0, 0, GetWallsColor(OuterWallsColor, 0));
        var islands = 0;
        for (var x = 0; x < cave.CellSizeX; x++)
            for (var y = 0; y < cave.CellSizeY; y++)
            {
                if (IsUncoloredWall(cave.Tiles[x, y]))
                    ColorWallConnComponents(cave, x, y, GetWallsColor(InnerWallsColor, ++islands));
            }
    }
}
