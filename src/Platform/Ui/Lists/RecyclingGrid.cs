namespace Murvel.Platform.Ui;

/// <summary>A recycling list of cells, several to a line; see <see cref="RecyclingList{THolder}"/>.</summary>
public abstract class RecyclingGrid<THolder> : RecyclingList<THolder> where THolder : ViewsHolder, new()
{
    /// <summary>Shows the item at the cell's index.</summary>
    protected abstract void UpdateCellViewsHolder(THolder holder);

    /// <summary>The cell is about to show another item, or none (-1).</summary>
    protected virtual void OnBeforeRecycleOrDisableCellViewsHolder(THolder holder, int newIndex)
    {
    }

    protected sealed override void UpdateViewsHolder(THolder holder) => UpdateCellViewsHolder(holder);

    protected sealed override void OnBeforeRecycleOrDisableViewsHolder(THolder holder, int newItemIndex) =>
        OnBeforeRecycleOrDisableCellViewsHolder(holder, newItemIndex);
}
