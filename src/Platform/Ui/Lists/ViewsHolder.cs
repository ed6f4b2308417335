namespace Murvel.Platform.Ui;

/// <summary>
/// One row or cell object of a recycling list, and the item that it shows at the moment. Subclasses keep the views that they
/// find on it.
/// </summary>
public class ViewsHolder
{
    public Rect Root { get; internal set; } = null!;

    public int ItemIndex { get; internal set; } = -1;

    /// <summary>Runs once, when the object was made.</summary>
    protected internal virtual void CollectViews()
    {
    }
}
