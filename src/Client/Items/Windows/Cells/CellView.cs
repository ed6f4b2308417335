using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>A cell on the screen, which tells its view model of presses and double clicks. Its other parts tell of drags and keys.</summary>
public abstract class CellView<TCell> : ControllerBase, IPointerDownHandler, IPointerUpHandler where TCell : class
{
    [NotAuthored] public TCell? Cell { get; protected set; }

    /// <summary>Null while it isn't bound.</summary>
    [NotAuthored] public GameManager? Manager { get; protected set; }

    [NotAuthored] public CellViewModel<TCell>? ViewModel { get; protected set; }

    /// <summary>It holds something and isn't blocked.</summary>
    public abstract bool HasContent { get; }

    /// <summary>Things may be dropped on it.</summary>
    public virtual bool IsOpen => true;

    public virtual bool IsLocked => false;

    /// <summary>There are more cells than a window shows at once.</summary>
    public virtual bool NeedsScroll => true;

    public bool IsDragged => Cell is not null && ViewModel?.Dragged == Cell;

    public virtual bool IsSelectionAllowed() => HasContent;

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (IsSelectionAllowed() && ViewModel?.Selected != Cell)
            ViewModel?.SetSelected(Cell);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer.Dragged is null && HasContent && !IsLocked && pointer.IsDoubleClick)
            Activate();
    }

    /// <summary>As a double click does.</summary>
    public void Activate()
    {
        if (Cell is not { } cell || ViewModel is not { } viewModel)
            return;
        viewModel.CallDoubleClick(cell);
        if (!HasContent && viewModel.Selected == cell)
            viewModel.SetSelected(null);
    }

    public void EndDrag()
    {
        if (IsDragged)
            ViewModel?.SetDragged(null);
    }
}
