using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>Where the views of one kind of cell report what the player does with them, and where the open window listens.</summary>
public abstract class CellViewModel<TCell> where TCell : class
{
    public event Action<TCell?>? OnSelected;

    public event Action<TCell>? OnDoubleClick;

    /// <summary>Tells the cell over which a drag ended; it comes before <see cref="OnDragEnd"/>.</summary>
    public event Action<TCell>? OnDrop;

    public event Action<TCell>? OnDragBegin;

    public event Action<TCell>? OnDragEnd;

    public event Action<PointerEvent>? OnDrag;

    /// <summary>The drag of a cell turned out to mean the list around it. The window passes it on to that.</summary>
    public event Action<PointerEvent>? OnScrollDragBegin;

    public event Action<PointerEvent>? OnScrollDrag;

    public event Action<PointerEvent>? OnScrollDragEnd;

    public TCell? Selected { get; set; }

    public TCell? Dragged { get; private set; }

    /// <summary>Also announces the cell that was selected already.</summary>
    public void SetSelected(TCell? cell)
    {
        Selected = cell;
        OnSelected?.Invoke(cell);
    }

    public void SetDragged(TCell? cell)
    {
        var previous = Dragged;
        if (cell == previous)
            return;

        Dragged = cell;
        if (previous is not null)
            OnDragEnd?.Invoke(previous);
        if (cell is not null)
            OnDragBegin?.Invoke(cell);
    }

    public void CallDoubleClick(TCell cell) => OnDoubleClick?.Invoke(cell);

    public void CallDrop(TCell cell) => OnDrop?.Invoke(cell);

    public void CallDrag(PointerEvent pointer) => OnDrag?.Invoke(pointer);

    public void CallScrollDragBegin(PointerEvent pointer) => OnScrollDragBegin?.Invoke(pointer);

    public void CallScrollDrag(PointerEvent pointer) => OnScrollDrag?.Invoke(pointer);

    public void CallScrollDragEnd(PointerEvent pointer) => OnScrollDragEnd?.Invoke(pointer);
}
