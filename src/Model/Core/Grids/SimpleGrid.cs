using System.Numerics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Core;

/// <summary>A square grid that is centred on the world's origin; its y is the world's z.</summary>
public sealed class SimpleGrid(float cellSize, int sizeX, int sizeY)
{
    public float CellSize { get; } = cellSize;

    public int SizeX { get; } = sizeX;

    public int SizeY { get; } = sizeY;

    public Vector3 Size3 { get; } = new(sizeX * cellSize, 0, sizeY * cellSize);

    /// <summary>A position on the line between two cells belongs to the even one.</summary>
    public (int X, int Y) World2Grid(Vector3 wPos, bool isClamped)
    {
        var x = Round((wPos.X + Size3.X / 2) / CellSize - 0.5f);
        var y = Round((wPos.Z + Size3.Z / 2) / CellSize - 0.5f);
        return isClamped ? (Math.Clamp(x, 0, SizeX - 1), Math.Clamp(y, 0, SizeY - 1)) : (x, y);
    }

    /// <summary>The centre of a cell.</summary>
    public Vector3 Grid2World((int X, int Y) cell) => new(CenterX(cell.X), 0, CenterZ(cell.Y));

    public float CenterX(int x) => (x + 0.5f) * CellSize - SizeX * CellSize / 2;

    public float CenterZ(int y) => (y + 0.5f) * CellSize - SizeY * CellSize / 2;

    public Vector2 GetWorldMin() => -Size3.xz() / 2;

    /// <summary>Whether a position lies over the grid or on its edge.</summary>
    public bool Contains(Vector3 wPos) => MathF.Abs(wPos.X) <= Size3.X / 2 && MathF.Abs(wPos.Z) <= Size3.Z / 2;

    private static int Round(float value) => float.IsFinite(value) ? (int)MathF.Round(value) : int.MinValue;
}
