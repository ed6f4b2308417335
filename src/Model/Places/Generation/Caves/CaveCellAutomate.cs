using System.Numerics;

namespace Murvel.Model.Places;

public enum CaveCell
{
    ForcedOpen = -1,
    Open = 0,
    Wall = 1,
    FixedWall = 2,

    /// <summary>A wall with nothing but walls around it.</summary>
    EnclosedWall = 3,
}

/// <summary>
/// A cave's walls, cell by cell. Cells are the points of a lattice over the chunks, so the blocks of two neighbouring vertices share
/// a row. Arguments named <c>vx</c> and <c>vy</c> count vertices, all others cells.
/// </summary>
public sealed class CaveCellAutomate
{
    public const int CellsPerVertex = 5;

    private readonly Vector3 _tilesGridOffset;
    private readonly TileGrid _cellTiles;
    private readonly TileGrid _squareTiles;

    public CaveCellAutomate(int vertexSizeX, int vertexSizeY, float worldCellSize)
    {
        (CellSizeX, CellSizeY, WorldCellSize) = (vertexSizeX * CellsPerVertex + 1, vertexSizeY * CellsPerVertex + 1, worldCellSize);
        Cells = new CaveCell[CellSizeX, CellSizeY];
        _cellTiles = new TileGrid(CellSizeX, CellSizeY);
        _squareTiles = new TileGrid(CellSizeX - 1, CellSizeY - 1);
        _tilesGridOffset = new Vector3(CellSizeX - 1, 0, CellSizeY - 1) * (-worldCellSize / 2);
    }

    public int CellSizeX { get; }

    public int CellSizeY { get; }

    /// <summary>Metres from cell to cell.</summary>
    public float WorldCellSize { get; }

    public CaveCell[,] Cells { get; }

    /// <summary>The bits of <see cref="CaveGenLayer"/>, and those that tiles have left.</summary>
    public int[,] Tiles => _cellTiles.Bits;

    /// <summary>The bits that tiles have left in the squares between the cells.</summary>
    public int[,] TilesMarchingCubes => _squareTiles.Bits;

    /// <summary>The middle cell of a vertex's block.</summary>
    public static (int X, int Y) CaveGraph2TileMap(int vx, int vy) =>
        ((int)((vx + 0.5f) * CellsPerVertex), (int)((vy + 0.5f) * CellsPerVertex));

    /// <summary>The cells that a tile covers when it is turned.</summary>
    public static (int X, int Y) GetSize(GenNode node, Rotations r) => PatternOf(node).GetSize(r);

    public bool Contains(int x, int y) => x >= 0 && y >= 0 && x < CellSizeX && y < CellSizeY;

    /// <summary>Beyond the grid there is rock.</summary>
    public bool IsWall(int x, int y) => !Contains(x, y) || Cells[x, y] > CaveCell.Open;

    public int CalcMinDistToBorder(int x, int y) => Math.Min(Math.Min(x, CellSizeX - 1 - x), Math.Min(y, CellSizeY - 1 - y));

    /// <summary>Of a cell or, with <paramref name="isMC"/>, of a square's middle.</summary>
    public Vector3 GetWorldPos(bool isMC, float x, float y) =>
        _tilesGridOffset + (isMC ? new Vector3(x + 0.5f, 0, y + 0.5f) : new Vector3(x, 0, y)) * WorldCellSize;

    public void FillRandom(LocationGenContext ctx, int vx, int vy, float wallChance)
    {
        foreach (var (x, y) in InBlock(vx, vy, 0, 0, CellsPerVertex, CellsPerVertex))
        {
            if (Cells[x, y] is CaveCell.Open or CaveCell.Wall)
                Cells[x, y] = wallChance >= ctx.Random.value ? CaveCell.Wall : CaveCell.Open;
        }
    }

    /// <summary>With all four sides, the whole block turns to rock.</summary>
    public void AddWalls(int vx, int vy, CaveDir dirs)
    {
        const int last = CellsPerVertex;
        if (dirs == CaveDir.All)
            Fill(InBlock(vx, vy, 0, 0, last, last), CaveCell.FixedWall);
        if (dirs.HasFlag(CaveDir.Up))
            Fill(InBlock(vx, vy, 0, last, last, last), CaveCell.FixedWall);
        if (dirs.HasFlag(CaveDir.Right))
            Fill(InBlock(vx, vy, last, 0, last, last), CaveCell.FixedWall);
        if (dirs.HasFlag(CaveDir.Down))
            Fill(InBlock(vx, vy, 0, 0, last, 0), CaveCell.FixedWall);
        if (dirs.HasFlag(CaveDir.Left))
            Fill(InBlock(vx, vy, 0, 0, 0, last), CaveCell.FixedWall);
    }

    public void AddRoom(int vx, int vy) => Fill(
        InBlock(vx, vy, 1, 1, CellsPerVertex - 1, CellsPerVertex - 1).Where(cell => Cells[cell.X, cell.Y] != CaveCell.FixedWall),
        CaveCell.ForcedOpen);

    /// <summary>Walls a dead end off, two cells thick; its corridor is cut through afterwards.</summary>
    public void AddDeadEndTunnel(int deadEndX, int deadEndY, int prevX, int prevY)
    {
        var first = prevX + prevY > deadEndX + deadEndY ? CellsPerVertex : -1;
        Fill(
            deadEndX == prevX
                ? InBlock(deadEndX, deadEndY, 0, first, CellsPerVertex, first + 1)
                : InBlock(deadEndX, deadEndY, first, 0, first + 1, CellsPerVertex),
            CaveCell.FixedWall);
    }

    /// <summary>From the middle of one block to that of another, which may lie just outside the grid.</summary>
    public void AddCorridor(int vx1, int vy1, int vx2, int vy2) => Fill(GetCorridorCells(vx1, vy1, vx2, vy2), CaveCell.ForcedOpen);

    public IEnumerable<(int X, int Y)> GetCorridorCells(int vx1, int vy1, int vx2, int vy2)
    {
        var from = CaveGraph2TileMap(Math.Min(vx1, vx2), Math.Min(vy1, vy2));
        var to = CaveGraph2TileMap(Math.Max(vx1, vx2), Math.Max(vy1, vy2));
        return InRectangle(from.X, from.Y, to.X, to.Y);
    }

    /// <summary>Smooths the random rock in one pass, in random order and in place.</summary>
    public void MakeCaverns(LocationGenContext ctx)
    {
        foreach (var index in ctx.Shuffled(Enumerable.Range(0, Cells.Length)))
        {
            var (y, x) = Math.DivRem(index, CellSizeX);
            if (Cells[x, y] is CaveCell.Open or CaveCell.Wall)
                Cells[x, y] = CountWallsAround(x, y) >= (Cells[x, y] == CaveCell.Wall ? 4 : 5) ? CaveCell.Wall : CaveCell.Open;
        }
    }

    public int CountWallsAround(int x, int y)
    {
        var walls = IsWall(x, y) ? -1 : 0;
        for (var i = x - 1; i <= x + 1; i++)
            for (var j = y - 1; j <= y + 1; j++)
                walls += IsWall(i, j) ? 1 : 0;
        return walls;
    }

    public void RemoveUnnecessaryWalls() => Fill(
        InRectangle(0, 0, CellSizeX, CellSizeY).Where(cell => IsWall(cell.X, cell.Y) && CountWallsAround(cell.X, cell.Y) == 8),
        CaveCell.EnclosedWall);

    /// <summary>Whether a tile fits with its lowest cell at (x, y), with no stamp of the same node within the radius.</summary>
    public bool CheckTile(GenNode node, Rotations r, int x, int y, int avoidRepetitionRadius) =>
        _cellTiles.Fits(PatternOf(node), r, x, y, node.UniqueRuntimeId, avoidRepetitionRadius)
        && (node.Squares == null || _squareTiles.Fits(node.Squares, r, x, y, node.UniqueRuntimeId, avoidRepetitionRadius));

    public void StampTile(GenNode node, Rotations r, int x, int y)
    {
        _cellTiles.Stamp(PatternOf(node), r, x, y, node.UniqueRuntimeId);
        if (node.Squares != null)
            _squareTiles.Stamp(node.Squares, r, x, y, node.UniqueRuntimeId);
    }

    private static TilePattern PatternOf(GenNode node) =>
        node.Cells ?? throw new LocationGenerationException($"the tile '{node.Name}' has no pattern");

    private void Fill(IEnumerable<(int X, int Y)> cells, CaveCell state)
    {
        foreach (var (x, y) in cells)
            Cells[x, y] = state;
    }

    private IEnumerable<(int X, int Y)> InBlock(int vx, int vy, int x0, int y0, int x1, int y1) =>
        InRectangle(vx * CellsPerVertex + x0, vy * CellsPerVertex + y0, vx * CellsPerVertex + x1, vy * CellsPerVertex + y1);

    /// <summary>Both corners included, as far as the grid reaches.</summary>
    private IEnumerable<(int X, int Y)> InRectangle(int x0, int y0, int x1, int y1)
    {
        for (var x = Math.Max(x0, 0); x <= Math.Min(x1, CellSizeX - 1); x++)
            for (var y = Math.Max(y0, 0); y <= Math.Min(y1, CellSizeY - 1); y++)
                yield return (x, y);
    }
}
