/*
 * Turns the pointer events on a cell into calls on its view model. OnBeginDrag decides once
 * whether the gesture drags the stack or scrolls, and OnDrag and OnEndDrag follow that decision
 * through _scrolling. OnDrop runs on the receiving cell and relies on the view models to know what
 * is being dragged. The subclasses fix the type of cell, and the one for inventories also picks
 * another drop sound.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Input;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>
/// The part of a cell's view that tells of drags and drops. A finger that wipes up or down scrolls a long list around the cell instead;
/// the mouse has its wheel for that.
/// </summary>
public abstract class CellDragController<TCell> : ControllerBase, IDragHandler, IDropHandler where TCell : class
{
    /// <summary>Seconds. A finger that rests longer drags, whichever way it moves.</summary>
    private const double WipeTime = 0.25;

    /// <summary>The tangent of 20 degrees: a steeper wipe scrolls.</summary>
    private const float ScrollSlope = 0.364f;

    /// <summary>
    /// When false, a drag that starts here scrolls, even with the mouse.
    /// </summary>
    [Authored] private bool _allowDragAway = true;

    private bool _scrolling;

    protected CellView<TCell> View => field ??= Get<CellView<TCell>>()!;

    public bool IsScrolling() => _scrolling;

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (View is not { ViewModel: { } viewModel, Manager: { } manager })
            return;

        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        // With 40 up and 10 across, the limit is 40 × 0.364 = 14.56, so it is a wipe; with 20
        // across it is a drag. A purely level move is never a wipe.
        var isWipe = View.NeedsScroll && pointer.Id != Touch.MouseId && way.X < way.Y * ScrollSlope
            && Stage.Time.RealNow - pointer.ClickTime <= WipeTime;
        var canDrag = _allowDragAway && View.IsSelectionAllowed();

        // Whoever drags nothing selects nothing.
        if (!isWipe && _allowDragAway && View is { Cell: not null, IsOpen: true, HasContent: false })
            viewModel.SetSelected(null);
        // A cell that can't be dragged from passes the gesture on as a scroll, whatever its
        // direction or speed.
        if (isWipe || !canDrag)
        {
            _scrolling = true;
            viewModel.CallScrollDragBegin(pointer);
            return;
        }

        // One drag at a time. A second finger starts neither a drag nor a scroll, as _scrolling
        // stays false.
        if (viewModel.Dragged is not null)
            return;
        manager.SoundManager.PlaySound(UiSounds.Drag);
        manager.UiManager.TooltipsController.Hide();
        viewModel.SetDragged(View.Cell);
        viewModel.SetSelected(View.Cell);
        // The first position goes out at once and doesn't wait for the next move.
        viewModel.CallDrag(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (_scrolling)
            View.ViewModel?.CallScrollDrag(pointer);
        else if (View.IsDragged)
            View.ViewModel?.CallDrag(pointer);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (_scrolling)
            View.ViewModel?.CallScrollDragEnd(pointer);
        // Cleared only after the scroll's end has been told, so that the next gesture is judged
        // afresh.
        _scrolling = false;
        View.EndDrag();
    }

    public void OnDrop(PointerEvent pointer)
    {
        if (View is not { Cell: { } cell, IsOpen: true, IsDragged: false, Manager: { } manager })
            return;
        // Leaves only if neither hub has a dragged cell, since stacks may come from the warehouse
        // as well as from an inventory.
        if (manager.UiManager is { InventoryViewModel.Dragged: null, WarehouseViewModel.Dragged: null })
            return;

        // The stack is read before the drop is told, because listeners may then move it out of its
        // cell. For a warehouse drag it is null, which gives the plain sound.
        PlayDropSound(manager, manager.UiManager.InventoryViewModel.Dragged?.Stack);
        View.ViewModel?.CallDrop(cell);
    }

    protected virtual void PlayDropSound(GameManager manager, IInventoryStack? dropped) => manager.SoundManager.PlaySound(UiSounds.Drop);
}

/// <inheritdoc/>
public sealed class WarehouseCellDragController : CellDragController<WarehouseCell>;

/// <inheritdoc/>
public sealed class InventoryCellDragController : CellDragController<IInventoryCell>
{
    protected override void PlayDropSound(GameManager manager, IInventoryStack? dropped)
    {
        // Equipment and quick cells play the item's own sound if it has one.
        if (View.Cell is EquipInventoryCell or { Tag: "quick" } && dropped?.GetDescription().SoundEquip is { } sound)
            manager.SoundManager.PlaySound(sound);
        else
            base.PlayDropSound(manager, dropped);
    }
}
