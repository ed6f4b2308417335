using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>The part of a cell's view that keys and a gamepad select and press.</summary>
public abstract class CellGamepadController<TCell> : ControllerBase, ISelectHandler, ISubmitHandler where TCell : class
{
    protected CellView<TCell> View => field ??= Get<CellView<TCell>>()!;

    /// <summary>The focus that follows a pointer has been dealt with.</summary>
    public void OnSelect()
    {
        if (Stage.Input.Touches.Count == 0)
            View.ViewModel?.SetSelected(View.IsSelectionAllowed() ? View.Cell : null);
    }

    public virtual void OnDeselect()
    {
    }

    public void OnSubmit()
    {
        if (View.IsSelectionAllowed() && !View.IsLocked)
            View.Activate();
    }
}

/// <inheritdoc/>
public sealed class InventoryCellGamepadController : CellGamepadController<IInventoryCell>
{
    /// <summary>Only when the player moves on: a question about the item takes the focus too.</summary>
    public override void OnDeselect()
    {
        if (View is { Manager.GamepadManager.GamepadNavigation.IsMoving: true, Cell: { } cell, ViewModel: { } cells } && cells.Selected == cell)
            cells.SetSelected(null);
    }
}

/// <inheritdoc/>
public sealed class WarehouseCellGamepadController : CellGamepadController<WarehouseCell>;
