using System.Numerics;
using System.Runtime.InteropServices;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Core;

/// <summary>Which cells of a grid are covered by objects, and how far the others are from them.</summary>
public sealed class ObjectSimpleGrid(SimpleGrid tr)
{
    /// <summary>A cell under a footprint.</summary>
    public const int Occupied = -2;

    /// <summary>A cell that the layer which is filling the grid may not use.</summary>
    public const int Excluded = -1;

    public const float Sqrt2 = 1.4142135f;

    public SimpleGrid Tr { get; } = tr;

    /// <summary><see cref="Occupied"/>, <see cref="Excluded"/>, or the cell's index in <see cref="FreeSpaceForLayer"/>.</summary>
    public int[,] FreeSpace { get; } = new int[tr.SizeX, tr.SizeY];

    /// <summary>The cells that the current layer may still use.</summary>
    public List<(int X, int Y)> FreeSpaceForLayer { get; } = [];

    /// <summary>In cells, to the nearest occupied cell or the grid's border, as of the last <see cref="RecalcDistanceField"/>.</summary>
    public float[,] DistanceField { get; } = new float[tr.SizeX, tr.SizeY];

    public void Reset()
    {
        Array.Clear(FreeSpace);
        Array.Clear(DistanceField);
        FreeSpaceForLayer.Clear();
    }

    /// <summary>Whether every cell under the footprint has a value above <paramref name="maxFreeSpace"/>.</summary>
    public bool CanPlaceItem(Vector3 size, Vector3 pos, Quaternion rot, int maxFreeSpace, bool isSphere)
    {
        var footprint = new Footprint(size, pos, rot, isSphere);
        var (min, max) = GetAABB(footprint);
        for (var x = min.X; x <= max.X; x++)
            for (var y = min.Y; y <= max.Y; y++)
            {
                if (FreeSpace[x, y] <= maxFreeSpace && IsPointOverlapped(x, y, footprint))
                    return false;
            }

        return true;
    }

    /// <summary>Occupies the cells under the footprint, whatever is there.</summary>
    public void PlaceItem(Vector3 size, Vector3 pos, Quaternion rot, bool isSphere)
    {
        var footprint = new Footprint(size, pos, rot, isSphere);
        var (min, max) = GetAABB(footprint);
        for (var x = min.X; x <= max.X; x++)
            for (var y = min.Y; y <= max.Y; y++)
            {
                if (FreeSpace[x, y] != Occupied && IsPointOverlapped(x, y, footprint))
                    Occupy(x, y);
            }
    }

    /// <summary>Marks every cell that isn't occupied as excluded.</summary>
    public void ExcludeAll()
    {
        if (FreeSpace.Length == 0)
            return;

        var cells = MemoryMarshal.CreateSpan(ref FreeSpace[0, 0], FreeSpace.Length);
        var blocks = MemoryMarshal.Cast<int, Vector<int>>(cells);
        var excluded = new Vector<int>(Excluded);
        foreach (ref var block in blocks)
            block = Vector.Min(block, excluded);
        foreach (ref var cell in cells[(blocks.Length * Vector<int>.Count)..])
            cell = Math.Min(cell, Excluded);
    }

    /// <summary>The first and the last cell of the rectangle around a footprint, within the grid.</summary>
    public ((int X, int Y) Min, (int X, int Y) Max) GetAABB(in Footprint footprint) =>
        (Tr.World2Grid(footprint.Min, isClamped: true), Tr.World2Grid(footprint.Max, isClamped: true));

    /// <summary>Whether the footprint covers the centre of any of the cell's four quarters.</summary>
    public bool IsPointOverlapped(int x, int y, in Footprint footprint)
    {
        var (cx, cz, q) = (Tr.CenterX(x), Tr.CenterZ(y), Tr.CellSize / 4);
        return footprint.Contains(cx + q, cz + q) || footprint.Contains(cx + q, cz - q)
            || footprint.Contains(cx - q, cz + q) || footprint.Contains(cx - q, cz - q);
    }

    /// <summary>A chamfer distance: one sweep hands distances up the grid, a second one hands them down.</summary>
    public void RecalcDistanceField()
    {
        var (free, field, lastX, lastY) = (FreeSpace, DistanceField, Tr.SizeX - 1, Tr.SizeY - 1);
        for (var x = 0; x <= lastX; x++)
            for (var y = 0; y <= lastY; y++)
            {
                var isBorder = x == 0 || y == 0 || x == lastX || y == lastY;
                field[x, y] = free[x, y] == Occupied ? 0 : isBorder ? 1 : GetMinDistance(field, x, y, -1);
            }

        for (var x = lastX - 1; x > 0; x--)
            for (var y = lastY - 1; y > 0; y--)
            {
                if (field[x, y] > 1)
                    field[x, y] = MathF.Min(field[x, y], GetMinDistance(field, x, y, 1));
            }
    }

    /// <summary>The distance by way of the four neighbours that a sweep from that side has passed already.</summary>
    private static float GetMinDistance(float[,] field, int x, int y, int side) => MathF.Min(
        MathF.Min(field[x + side, y], field[x, y + side]) + 1, MathF.Min(field[x + side, y - 1], field[x + side, y + 1]) + Sqrt2);

    private void Occupy(int x, int y)
    {
        // A cell can still hold its index from an earlier layer's list, where another cell stands now.
        var index = FreeSpace[x, y];
        if (FreeSpaceForLayer.IsInRange(index) && FreeSpaceForLayer[index] == (x, y))
        {
            var moved = FreeSpaceForLayer[^1];
            FreeSpaceForLayer.FastRemoveReorder(index);
            FreeSpace[moved.X, moved.Y] = index;
        }

        FreeSpace[x, y] = Occupied;
    }
}
