using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Input;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>
/// Turns what pointers and keys do to a cell into selections, double clicks, drags and drops. A finger that wipes up or down
/// scrolls a long list around the cell instead; the mouse has its wheel for that.
/// </summary>
public abstract class CellView<TCell> : ControllerBase,
    IPointerDownHandler, IPointerUpHandler, IDragHandler, IDropHandler, ISelectHandler, ISubmitHandler
    where TCell : class
{
    /// <summary>Seconds. A finger that rests longer drags, whichever way it moves.</summary>
    private const double WipeTime = 0.25;

    /// <summary>The tangent of 20 degrees: a steeper wipe scrolls.</summary>
    private const float ScrollSlope = 0.364f;

    [Authored] private bool _allowDragAway = true;

    private ScrollView? _scrolling;

    [NotAuthored] public TCell? Cell { get; protected set; }

    protected GameManager? Manager { get; set; }

    protected CellViewModel<TCell>? ViewModel { get; set; }

    /// <summary>It holds something and isn't blocked.</summary>
    protected abstract bool HasContent { get; }

    /// <summary>Things may be dropped on it.</summary>
    protected virtual bool IsOpen => true;

    protected virtual bool IsLocked => false;

    /// <summary>There are more cells than a window shows at once.</summary>
    protected virtual bool IsInLongList => true;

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

    public void OnSubmit()
    {
        if (IsSelectionAllowed() && !IsLocked)
            Activate();
    }

    /// <summary>The focus of keys and gamepad selects; that which follows a pointer has been dealt with.</summary>
    public void OnSelect()
    {
        if (Stage.Input.Touches.Count == 0)
            ViewModel?.SetSelected(IsSelectionAllowed() ? Cell : null);
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        var isWipe = IsInLongList && pointer.Id != Touch.MouseId && way.X < way.Y * ScrollSlope
            && Stage.Time.RealNow - pointer.ClickTime <= WipeTime;
        var canDrag = _allowDragAway && IsSelectionAllowed();
        _scrolling = isWipe || !canDrag ? Owner.Up<ScrollView>() : null;
        _scrolling?.OnBeginDrag(pointer);

        // Whoever drags nothing selects nothing.
        if (!isWipe && _allowDragAway && Cell is not null && IsOpen && !HasContent)
            ViewModel?.SetSelected(null);
        if (_scrolling is not null || !canDrag || ViewModel is not { Dragged: null } || Manager is null)
            return;

        Manager.SoundManager.PlaySound(UiSounds.Drag);
        Manager.UiManager.TooltipsController.Hide();
        ViewModel.SetDragged(Cell);
        ViewModel.SetSelected(Cell);
        ViewModel.CallDrag(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        _scrolling?.OnDrag(pointer);
        if (IsDragged)
            ViewModel?.CallDrag(pointer);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        _scrolling?.OnEndDrag(pointer);
        _scrolling = null;
        EndDrag();
    }

    public void OnDrop(PointerEvent pointer)
    {
        if (Cell is null || !IsOpen || IsDragged || Manager?.UiManager is not { } ui)
            return;
        if (ui.InventoryViewModel.Dragged is null && ui.WarehouseViewModel.Dragged is null)
            return;

        PlayDropSound(Manager);
        ViewModel?.CallDrop(Cell);
    }

    protected virtual void PlayDropSound(GameManager manager) => manager.SoundManager.PlaySound(UiSounds.Drop);

    protected void EndDrag()
    {
        if (IsDragged)
            ViewModel?.SetDragged(null);
    }

    private bool IsDragged => Cell is not null && ViewModel?.Dragged == Cell;

    private void Activate()
    {
        if (Cell is not { } cell || ViewModel is not { } viewModel)
            return;
        viewModel.CallDoubleClick(cell);
        if (!HasContent && viewModel.Selected == cell)
            viewModel.SetSelected(null);
    }
}
