/*
 * Shows a warehouse's counters beside the backpack, with buttons to take a stack or store
 * everything. The context chooses the building; OnShow fills the counters and installs the handler
 * that moves items by drag or double click. Changes in the backpack, the cells or the selection
 * merely set _isStale, and OnLateUpdate then refreshes the buttons and the warning once. The
 * counters redraw themselves, and OnHide releases them from the shared view model.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>A warehouse's counters, one for each item that it can hold, beside the backpack.</summary>
[TypeKey<DialogController>(WarehouseDialog.Id)]
public sealed class WarehouseDialog : BackpackDialog<WarehouseDialogContext>
{
    public const string Id = "warehouse";

    [Authored] private EmbeddedPanelTitleController _embeddedPanelTitle;
    [Authored] private SceneObject _cellsRoot;
    [Authored] private WarehouseCellController _cellPrefab;
    [Authored] private Button _takeAllButton;
    [Authored] private Button _storeAllButton;
    [Authored] private SceneObject _warningPanel;

    private InstantiableUiList<WarehouseCellController> _cells = null!;
    private TakeOneStackFromWarehouseController _takeFromWarehouse = null!;
    /// <summary>
    /// Gathers changes: a move that alters a backpack cell and a counter before the next late
    /// update costs one Refresh, not two.
    /// </summary>
    private bool _isStale;

    /// <summary>
    /// Null when the context has no building or one that isn't a warehouse; the code that uses it
    /// must allow for that.
    /// </summary>
    private WarehouseInventory? Warehouse => (Context.Building as WarehouseBuildingModel)?.WarehouseInventory;

    private WarehouseViewModel ViewModel => _manager.UiManager.WarehouseViewModel;

    protected override DialogContext MakeDefaultContext() => new WarehouseDialogContext(Id);

    /// <summary>As a tab of a workbench it shows the warehouse that the workbench fills.</summary>
    protected override bool TrySetContext(DialogContext context) => base.TrySetContext(
        context is WorkbenchCraftDialogContext workbench && workbench.TryGetWarehouseForWorkbench(out var warehouse)
            ? new WarehouseDialogContext(Id, warehouse, workbench)
            : context);

    protected override void OnInit()
    {
        _embeddedPanelTitle.Init(_manager);
        _takeFromWarehouse = new(_manager, oneItem: false);
        _cells = new(_cellPrefab, _cellsRoot, _manager);
        Listen(_storeAllButton, nameof(Button.Clicked), CallStoreAll);
        Listen(_takeAllButton, nameof(Button.Clicked), _takeFromWarehouse.TakeOneStack);
    }

    protected override void OnShow()
    {
        // Runs before the building is checked, so the buttons are in a proper state even without a
        // warehouse: storing is then blocked.
        Refresh();
        if (Context.Building is not WarehouseBuildingModel { WarehouseInventory: var warehouse } building)
            return;

        _embeddedPanelTitle.Show(Context.Location, building);
        // The items that the building's description lists now. If it lists wood and stone but the
        // inventory also has a cell for iron, the iron is shown as a leftover and goes once it is
        // empty.
        var described = building.Description.Warehouse.Cells.Values.Select(static cell => cell.Stack).ToHashSet();
        _cells.Fill(warehouse.Cells, (view, cell) => view.Show(cell, isLeftover: !described.Contains(cell.StackDescription)));
        DragDropHandler = new WarehouseDragAndDropHandler(_manager, warehouse);
        WhenChanged(Own, () => _isStale = true);
        ListenWhileShown(warehouse, nameof(warehouse.CellChanged), (WarehouseCell _, int _, int _) => { _isStale = true; });
        // What can be taken may depend on the selected counter, so a new selection also calls for
        // a refresh.
        ListenWhileShown(ViewModel, nameof(ViewModel.OnSelected), (WarehouseCell? _) => { _isStale = true; });
    }

    protected override void OnHide()
    {
        base.OnHide();
        _isStale = false;
        // Each view takes its own cell out of the view model's Cells; skipping this would leave
        // cells of a closed dialog there.
        foreach (var view in _cells)
            view.Hide();
    }

    protected override void OnLateUpdate()
    {
        if (_isStale)
            Refresh();
    }

    private void Refresh()
    {
        _isStale = false;
        // A null refusal means that a stack can be taken, and the button is not blocked.
        _takeAllButton.SetBlocked(_takeFromWarehouse.GetRefusal()?.ToLocalized());
        // Asks with the same vipCheck value that CallStoreAll uses, so the button and the action
        // follow one rule. Without a warehouse the comparison with true fails and the button is
        // blocked.
        _storeAllButton.SetBlocked(
            Warehouse?.CanStoreAnythingFromPlayer(vipCheck: false) == true ? null : "ui_loot_blocked_nothing".ToLocalized());
        // One full counter is enough for the warning, unless the player's experiment turns it off.
        _warningPanel.SetActive(
            !World.Player.Experiments.NoUselessInventoryWarningPanelByDesign
                && Warehouse?.Cells.Exists(static cell => cell.IsFull) == true);
    }

    private void CallStoreAll() => Warehouse?.StoreAll(vipCheck: false);
}
