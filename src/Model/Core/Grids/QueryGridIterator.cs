using System.Numerics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Core;

/// <summary>Walks, row by row, the cells of the square around a point. The caller tests the exact distance of what it finds.</summary>
public sealed class QueryGridIterator
{
    private readonly SpaceTransform.RectValue _rect = new();
    private SpaceTransform? _spaceTransform;
    private int _firstX, _lastX, _lastY, _x, _y;

    /// <summary>The current cell; the lowest int before the first step.</summary>
    public int TableIndex { get; private set; } = int.MinValue;

    public Vector3 Position { get; private set; }

    public float Radius { get; private set; }

    private SpaceTransform Grid => _spaceTransform ?? throw new InvalidOperationException("The iterator has no grid.");

    public void SetSpaceTransform(SpaceTransform spaceTransform) => _spaceTransform = spaceTransform;

    public void Reset() => _spaceTransform = null;

    public void Query(Vector3 position, float radius)
    {
        (Position, Radius, TableIndex) = (position, radius, int.MinValue);

        // Cut to just around the grid, so that an endless radius doesn't overflow the cell numbers.
        var (low, high) = (Grid.Min - new Vector2(Grid.CellSize), Grid.Max + new Vector2(Grid.CellSize));
        var from = Vector2.Clamp(position.xz() - new Vector2(radius), low, high);
        var to = Vector2.Clamp(position.xz() + new Vector2(radius), low, high);
        Grid.UpdateRectValue(_rect, from.X, from.Y, to.X, to.Y);

        _firstX = Math.Max(_rect.indexx, 0);
        _lastX = Math.Min(_rect.indexx + _rect.gridw, Grid.GridSizeX) - 1;
        _lastY = Math.Min(_rect.indexy + _rect.gridh, Grid.GridSizeY) - 1;
        (_x, _y) = (_firstX, Math.Max(_rect.indexy, 0));
    }

    public bool Next()
    {
        if (_y > _lastY || _firstX > _lastX)
            return false;

        TableIndex = Grid.DescribeIndex(_x, _y);
        if (++_x > _lastX)
            (_x, _y) = (_firstX, _y + 1);
        return true;
    }
}
