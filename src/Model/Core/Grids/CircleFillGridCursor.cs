using System.Numerics;

namespace Murvel.Model.Core;

/// <summary>The cells of a grid around a position, as places in the grid's table.</summary>
public sealed class CircleFillGridCursor
{
    private readonly SpaceTransform _cells;
    private readonly List<int> _tableIndices = new(25);
    private readonly OnPoint _add;

    public CircleFillGridCursor(SpaceTransform cells) => (_cells, _add) = (cells, Add);

    /// <summary>The middle row first, then the rows above and below it in pairs.</summary>
    public IReadOnlyList<int> TableIndices => _tableIndices;

    /// <param name="position">In the middle.</param>
    /// <param name="radius">Cells.</param>
    public void Calculate(Vector3 position, int radius)
    {
        _tableIndices.Clear();
        var (column, row) = _cells.DescribeSpace(position.X, position.Z);
        PathTools.RasterizeCircleFill(column, row, radius, _add);
    }

    private void Add(int column, int row)
    {
        if (_cells.IsIndexInGrid(column, row, out var index))
            _tableIndices.Add(index);
    }
}
