using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Items;

/// <summary>Shows inventories in the cells below it, and follows the parts that a backpack adds and takes away.</summary>
public sealed class InventorySlotsController : ControllerBase
{
    /// <summary>Copied when there are more cells than views; without it such cells aren't shown.</summary>
    [Authored] private InventoryCellController? _cellPrefab;

    /// <summary>Places without a cell are shown up to this number.</summary>
    [Authored] private int _visibleOnScreenCellsCount;

    private readonly Subscriptions _listeners = new();
    private List<InventoryCellController>? _cells;
    private GameManager? _manager;
    private IInventories? _inventories;
    private IStackValidator? _stackValidator;

    public bool IsInited => _manager is not null;

    public IReadOnlyList<InventoryCellController> Cells => _cells ?? [];

    /// <summary>
    /// After keys or a gamepad have moved a stack away, gives their focus to the nearest one, in the same grid if possible.
    /// </summary>
    public static void SelectClosestSlot(InventoryCellController slot, GameManager manager)
    {
        if (!manager.GamepadManager.IsGamepadConnected)
            return;

        var closest = manager.UiManager.InventoryViewModel.Slots.Values
            .Where(other => other.IsSelectionAllowed())
            .MinBy(other => (other.Owner.Parent != slot.Owner.Parent, Vector3.Distance(other.Transform.Position, slot.Transform.Position)));
        if (closest is not null)
            Focus(closest);
    }

    public void Init(GameManager manager, IInventories inventories)
    {
        Dispose();
        (_manager, _inventories) = (manager, inventories);
        _cells ??= Owner.Down<InventoryCellController>(inactive: true).FindAll(view => view != _cellPrefab);
        _listeners.Add(inventories, nameof(IInventories.InventoryAdded), (IInventories _, IInventory _) => Bind(isNew: false));
        _listeners.Add(inventories, nameof(IInventories.InventoryRemoved), (IInventories _, IInventory part) => Bind(isNew: false, except: part));
        Bind(isNew: true);
    }

    public void Dispose()
    {
        _listeners.End();
        foreach (var view in Cells)
            view.Dispose();
        (_manager, _inventories, _stackValidator) = (null, null, null);
    }

    /// <summary>Holds until the grid is bound anew.</summary>
    public void SetStackValidator(IStackValidator? stackValidator)
    {
        _stackValidator = stackValidator;
        foreach (var view in Cells)
            view.SetStackValidator(stackValidator);
    }

    /// <summary>Gives the focus of keys and gamepad to the first stack that can be selected; false if there is none.</summary>
    public bool SelectFirstItem()
    {
        var first = Cells.FirstOrDefault(static view => view.IsSelectionAllowed());
        if (first is null)
            return false;
        if (_manager is not { GamepadManager.IsGamepadConnected: true })
            return true;

        Focus(first);
        return true;
    }

    /// <summary>Gives a stack the focus of keys and gamepad, and selects it.</summary>
    public static void Focus(InventoryCellController view)
    {
        // It must hear of its selection also if it has the focus already.
        view.Stage.Ui.Select(null);
        view.Stage.Ui.Select(view.Owner);

        // The click that opened the window, or equipped something, isn't one on this cell, which leaves clicks to its view.
        if (view.ViewModel is { } cells && cells.Selected != view.Cell)
            cells.SetSelected(view.Cell);
    }

    /// <summary>Until the grid is bound anew, a backpack's cells look as their places did, and those that it takes away stay as places.</summary>
    private void Bind(bool isNew, IInventory? except = null)
    {
        if (_manager is not { } manager || _inventories is not { } inventories || _cells is not { } views)
            return;

        var own = manager.RunningPlayer.Character.Inventories.InventoryParts;
        var backpack = own.Count > 1 ? own[^1] : null;
        var cells = inventories.InventoryParts.Where(part => part != except).SelectMany(part => part.Cells).ToList();
        while (_cellPrefab is not null && views.Count < Math.Max(cells.Count, _visibleOnScreenCellsCount))
            views.Add(_cellPrefab.Owner.Copy(Owner).Get<InventoryCellController>()!);

        // A cell may pass from one view to another: all let go before any takes hold.
        for (var i = 0; i < views.Count; i++)
        {
            if (views[i].Cell != cells.ElementAtOrDefault(i))
                views[i].SetInventoryCell(null);
        }

        for (var i = 0; i < views.Count; i++)
        {
            var (view, cell) = (views[i], cells.ElementAtOrDefault(i));
            var shown = cell is { Description.Hidden: false } ? cell : null;
            view.Owner.SetActive(cell is null ? i < _visibleOnScreenCellsCount || (!isNew && view.Owner.ActiveSelf) : shown is not null);
            if (isNew)
                view.IsBackpack = shown is not null && backpack is not null && backpack.Cells.Contains(shown);
            view.Init(manager, inventories, shown, _stackValidator);
            if (view.Cell != shown)
                view.SetInventoryCell(shown);
        }
    }
}
