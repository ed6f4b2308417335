using System.Numerics;

namespace Murvel.Client.Places;

/// <summary>A source of activity: keeps the cells within its radius awake.</summary>
public sealed class ExecutionGridPosition(LocationGrid grid, int radius, int executionValue) : GridPosition
{
    /// <summary>Null while it is off the grid.</summary>
    private (int X, int Y)? _cell;

    /// <summary>In cells.</summary>
    public int Radius => radius;

    public int ExecutionValue => executionValue;

    public override void SetPosition(Vector3 position)
    {
        var cell = grid.SpaceTransform.DescribeSpace(position.X, position.Z);
        MoveTo(grid.SpaceTransform.IsIndexInGrid(cell.X, cell.Y) ? cell : null);
    }

    public override void Reset() => MoveTo(null);

    // Adding comes first, so that a cell which both circles cover never falls asleep in between.
    private void MoveTo((int X, int Y)? cell)
    {
        if (cell == _cell)
            return;
        (var left, _cell) = (_cell, cell);
        if (cell is { } to)
            grid.AddExecution(to.X, to.Y, radius, executionValue);
        if (left is { } from)
            grid.AddExecution(from.X, from.Y, radius, -executionValue);
    }
}
