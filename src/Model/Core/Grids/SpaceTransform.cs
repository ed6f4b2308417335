using System.Numerics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Core;

/// <summary>A square grid on the ground, whose y is the world's z: from positions to cells and back.</summary>
public sealed class SpaceTransform(Vector2 min, float cellSize, int gridColumns, int gridRows)
{
    public const int OrientationLeft = 0;
    public const int OrientationDown = 1;
    public const int OrientationRight = 2;
    public const int OrientationUp = 3;

    public int GridSizeX { get; } = gridColumns;

    public int GridSizeY { get; } = gridRows;

    public int GridAlongEdgeSizeX => GridSizeX + 1;

    public int GridAlongEdgeSizeY => GridSizeY;

    public int GridOrthoEdgeSizeX => GridSizeX;

    public int GridOrthoEdgeSizeY => GridSizeY + 1;

    public int GridVertexSizeX => GridSizeX + 1;

    public int GridVertexSizeY => GridSizeY + 1;

    public float CellSize { get; } = cellSize;

    public float CellSizeHalf => CellSize * 0.5f;

    /// <summary>Cells per metre.</summary>
    public float IndexSize { get; } = 1 / cellSize;

    public Vector2 SpaceSize { get; } = new(gridColumns * cellSize, gridRows * cellSize);

    public float SpaceSizeMax => Math.Max(SpaceSize.X, SpaceSize.Y);

    public float SpaceSizeMin => Math.Min(SpaceSize.X, SpaceSize.Y);

    public Vector2 Extents => SpaceSize * 0.5f;

    public Vector2 Centroid => Min + Extents;

    public Vector2 Min { get; } = min;

    public Vector2 Max => Min + SpaceSize;

    public static SpaceTransform CreateQuad(Vector2 min, float cellSize, int gridSize) => new(min, cellSize, gridSize, gridSize);

    public static SpaceTransform CreateQuadPositive(float cellSize, int gridSize) => CreateQuad(Vector2.Zero, cellSize, gridSize);

    public static SpaceTransform CreateQuadZeroCentered(float cellSize, int gridSize) =>
        CreateQuad(new Vector2(-gridSize * cellSize / 2), cellSize, gridSize);

    /// <summary>The cell of a position; it may lie outside the grid.</summary>
    public (int X, int Y) DescribeSpace(float x, float y)
    {
        var native = DescribeSpaceNative(x, y);
        return ((int)MathF.Floor(native.X), (int)MathF.Floor(native.Y));
    }

    /// <summary>A position in cells from the grid's lower corner.</summary>
    public Vector2 DescribeSpaceNative(float x, float y) => new((x - Min.X) * IndexSize, (y - Min.Y) * IndexSize);

    public Vector2 DescribeNative(float nativex, float nativey) => new(Min.X + CellSize * nativex, Min.Y + CellSize * nativey);

    /// <summary>The cell's place in a table that is stored row after row.</summary>
    public int DescribeIndex(int indexx, int indexy) => indexx + indexy * GridSizeX;

    public Vector2 DescribeIndex(int indexx, int indexy, float fractionalx, float fractionaly) =>
        DescribeNative(indexx + fractionalx, indexy + fractionaly);

    public Vector2 DescribeIndexCenter(int indexx, int indexy) => DescribeIndex(indexx, indexy, 0.5f, 0.5f);

    public bool IsIndexInGrid(int x, int y) => IsIndexInGrid(x, y, 1, 1);

    public bool IsIndexInGrid(int x, int y, out int tableIndex)
    {
        tableIndex = DescribeIndex(x, y);
        return IsIndexInGrid(x, y);
    }

    public bool IsIndexInGrid(int x, int y, int w, int h) => x >= 0 && y >= 0 && x <= GridSizeX - w && y <= GridSizeY - h;

    public bool IsSpaceInGrid(float x, float y, out int tableIndex)
    {
        var cell = DescribeSpace(x, y);
        return IsIndexInGrid(cell.X, cell.Y, out tableIndex);
    }

    /// <summary>Stores the cells that cover two corners, and tells whether all of them lie in the grid.</summary>
    public bool UpdateRectValue(RectValue value, float x0, float y0, float x1, float y1)
    {
        var (a, b) = (DescribeSpace(x0, y0), DescribeSpace(x1, y1));
        value.indexx = Math.Min(a.X, b.X);
        value.indexy = Math.Min(a.Y, b.Y);
        value.gridw = Math.Max(a.X, b.X) - value.indexx + 1;
        value.gridh = Math.Max(a.Y, b.Y) - value.indexy + 1;
        return value.evaluated = IsIndexInGrid(value.indexx, value.indexy, value.gridw, value.gridh);
    }

    /// <summary>Rounds a box's size in metres to whole cells.</summary>
    public void SetBoxAlignedValueSize(BoxAlignedValue value, float w, float h)
    {
        value.gridw = (int)MathF.Ceiling((w - CellSizeHalf) * IndexSize);
        value.gridh = (int)MathF.Ceiling((h - CellSizeHalf) * IndexSize);
        value.w = CellSize * (value.gridw - 1);
        value.h = CellSize * (value.gridh - 1);
        value.fx = 0.5f * value.gridw;
        value.fy = 0.5f * value.gridh;
        value.extx = value.w / 2;
        value.exty = value.h / 2;
    }

    /// <summary>Snaps a box around a position to the cells; one that sticks out of the grid keeps its former centre.</summary>
    public bool UpdateBoxAlignedValue(BoxAlignedValue value, float x, float y)
    {
        (value.indexx, value.indexy) = DescribeSpace(x - value.extx, y - value.exty);
        value.evaluated = IsIndexInGrid(value.indexx, value.indexy, value.gridw, value.gridh);
        if (value.evaluated)
        {
            var centre = DescribeIndex(value.indexx, value.indexy, value.fx, value.fy);
            (value.x, value.y) = (centre.X, centre.Y);
        }

        return value.evaluated;
    }

    /// <summary>The box of the world that stands on the grid, by its centre and its half sizes.</summary>
    public (Vector3 Center, Vector3 Extents) ToBounds(float minY, float maxY) =>
        (Centroid.ToV3((minY + maxY) / 2), Extents.ToV3((maxY - minY) / 2));

    /// <summary>A rectangle of cells, reused by its owner.</summary>
    public class RectValue
    {
        /// <summary>The lowest cell.</summary>
        public int indexx, indexy;

        public int gridw, gridh;

        /// <summary>Whether all of it lies in the grid.</summary>
        public bool evaluated;
    }

    /// <summary>A box snapped to whole cells, reused by its owner.</summary>
    public sealed class BoxAlignedValue : RectValue
    {
        /// <summary>The snapped centre.</summary>
        public float x, y;

        /// <summary>Metres between the centres of the first and the last cell.</summary>
        public float w, h;

        /// <summary>Half the size in cells.</summary>
        public float fx, fy;

        /// <summary>Half of <see cref="w"/> and <see cref="h"/>.</summary>
        public float extx, exty;
    }
}
