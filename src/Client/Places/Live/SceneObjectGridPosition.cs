/*
 * Gives an object the metronome of the grid cell it stands in, looked up by the cell's table index
 * on each change of cell; outside the grid it has none.
 */
using Murvel.Model.Core;

namespace Murvel.Client.Places;

/// <summary>The place of something that follows the metronome of its cell.</summary>
public abstract class SceneObjectGridPosition(LocationGrid grid) : CategorizedGridPosition(grid)
{
    private int _slot;

    public CyclesMetronome? Metronome { get; private set; }

    public void SetMetronome(CyclesMetronome? metronome)
    {
        // A move between cells with the same metronome stops here, so subclasses aren't notified
        // without a change.
        if (metronome == Metronome)
            return;
        Metronome = metronome;
        OnMetronomeChanged();
    }

    protected abstract void OnMetronomeChanged();

    protected override void PlaceToGridCell(SceneObjectGridCell cell) => _slot = cell.SceneObjects.Add(this);

    protected override void RemoveFromGridCell(SceneObjectGridCell cell) => cell.SceneObjects.Remove(_slot);

    protected override void OnGridCellChanged() => SetMetronome(GridCell is null ? null : Grid.GetMetronome(GridCell.TableIndex));
}
