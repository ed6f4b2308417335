using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>The part of a cell's view that keys and a gamepad select and press.</summary>
public abstract class CellGamepadController<TCell> : ControllerBase, ISelectHandler, ISubmitHandler where TCell : class
{
    protected CellView<TCell> View => field ??= Get<CellView<TCell>>()!;

    /// <summary>
    /// A pointer that brings the focus to an item has chosen that already. On an empty cell nothing stays chosen, however the focus got
    /// there, or the next key would use an item that the marker has left.
    /// </summary>
    public void OnSelect()
    {
        if (!View.IsSelectionAllowed())
            View.ViewModel?.SetSelected(null);
        else if (Stage.Input.Touches.Count == 0)
            View.ViewModel?.SetSelected(View.Cell);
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
