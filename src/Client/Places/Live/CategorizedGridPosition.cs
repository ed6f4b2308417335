/*
 * Holds a world position and keeps this object listed in the cell that covers it: SetPosition
 * looks the cell up, Reset passes null, and both hand over to SetGridCell, which calls the hooks
 * of the subclasses.
 */
using System.Numerics;

namespace Murvel.Client.Places;

/// <summary>Keeps something listed in the cell under it, where range queries find it.</summary>
public abstract class CategorizedGridPosition(LocationGrid grid) : GridPosition
{
    public Vector3 Position { get; private set; }

    /// <summary>Null while it is off the grid.</summary>
    public SceneObjectGridCell? GridCell { get; private set; }

    protected LocationGrid Grid => grid;

    public override void SetPosition(Vector3 position)
    {
        Position = position;
        // A point outside the grid gives null, which delists it just as Reset does.
        SetGridCell(grid.GetOrCreateGridCell(position));
    }

    public override void Reset() => SetGridCell(null);

    protected abstract void PlaceToGridCell(SceneObjectGridCell cell);

    protected abstract void RemoveFromGridCell(SceneObjectGridCell cell);

    protected virtual void OnGridCellChanged()
    {
    }

    private void SetGridCell(SceneObjectGridCell? cell)
    {
        if (cell == GridCell)
            return;
        if (GridCell is not null)
            RemoveFromGridCell(GridCell);
        // Set between the two hooks, so that each of them finds GridCell equal to the cell it is
        // given.
        GridCell = cell;
        if (cell is not null)
            PlaceToGridCell(cell);
        OnGridCellChanged();
    }
}
