/*
 * Shows up to five stacks of a storage building, its fill as a fraction and a warning when it is
 * full. OnSetup tells warehouses from containers, listens to the inventory that it finds and
 * refreshes at once. Each kind has its own Refresh, which boils the inventory down to the same few
 * values, and both end in Show, the one place that writes to the widgets. Init has to come first,
 * since it creates the cells that Show fills.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Pools;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Home;

/// <summary>The row of a warehouse or a chest: some of what it holds, and how full it is.</summary>
public sealed class WorkshopStoragePanelItem : WorkshopPanelItem
{
    /// <summary>
    /// Init prepares this many cells and Show goes through the same number, so the two must stay
    /// equal.
    /// </summary>
    private const int CellsCount = 5;

    [Authored] private TooltipItemCell _cellPrefab;
    [Authored] private SceneObject _cellsRoot;
    [Authored] private Text _storageCapacityText;
    [Authored] private SceneObject _storageFullWarningPanel;

    private InstantiableUiList<TooltipItemCell> _cells = null!;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _cells = new(_cellPrefab, _cellsRoot, manager);
        _cells.PreparePrefabsCountIfNeeded(CellsCount);
    }

    protected override void OnSetup(BuildingModel building)
    {
        // The direct call to Refresh fills the row without waiting for a first change. A building
        // of neither kind leaves the row as it was.
        if (building is WarehouseBuildingModel { WarehouseInventory: var warehouse })
        {
            ListenWhileShown(warehouse, nameof(warehouse.CellChanged), (WarehouseCell _, int _, int _) => Refresh(warehouse));
            Refresh(warehouse);
        }
        else if (building is ContainerBuildingModel { Inventories: var container })
        {
            ListenWhileShown(container, nameof(container.InventoryChanged), (IInventories _) => Refresh(container));
            Refresh(container);
        }
    }

    protected override DialogContext? CreateContext(BuildingModel building, LocationModel location) =>
        building is ContainerBuildingModel container
            ? LootDialogContext.ForBuilding(LootDialog.Id, container, location)
            : new WarehouseDialogContext(WarehouseDialog.Id, building, location);

    /// <summary>The best materials come last in a warehouse: those that it holds are shown, then those that it could.</summary>
    private void Refresh(WarehouseInventory warehouse)
    {
        // Cells of size zero can hold nothing, so they count neither as shown nor towards the
        // capacity.
        var cells = warehouse.Cells.FindAll(static cell => cell.Size > 0);
        // Picks filled cells first and higher indices first within them, then restores the order
        // of the warehouse. With seven cells of which 1 and 6 are filled, the pick is 6, 1, 5, 4,
        // 3 and the row shows 1, 3, 4, 5, 6.
        var shown = cells.Index().OrderByDescending(static cell => (cell.Item.Amount > 0, cell.Index)).Take(CellsCount)
            .OrderBy(static cell => cell.Index);
        // The sums run over all usable cells, not just the five shown. The count is checked
        // because TrueForAll holds for an empty list.
        Show(
            shown.Select(static cell => (cell.Item.StackDescription, cell.Item.Amount)), cells.Sum(static cell => cell.Amount),
            cells.Sum(static cell => cell.Size), isFull: cells.Count > 0 && cells.TrueForAll(static cell => cell.SpaceLeft <= 0));
    }

    /// <summary>
    /// Here the fraction counts cells, not items. The warning asks for more than occupied cells:
    /// each stack must also be at its maximum, so a container can read (8/8) without a warning.
    /// </summary>
    private void Refresh(IInventories container) => Show(
        container.GetAllStacks().Take(CellsCount).Select(static stack => (stack.GetDescription(), stack.GetAmount())),
        container.OccupiedCellsCount(), container.CellsCount(),
        isFull: container.Cells.All(static cell => cell.Stack is { } stack && stack.GetAmount() >= stack.MaxAmount()));

    private void Show(IEnumerable<(InventoryStackDescription Item, int Amount)> entries, int used, int capacity, bool isFull)
    {
        var all = entries.ToList();
        for (var i = 0; i < CellsCount; i++)
        {
            // Past the end of the list this yields a default tuple whose item is null, so the
            // pattern fails and the cell is emptied of what it showed before.
            if (all.ElementAtOrDefault(i) is ({ } item, var amount))
                _cells[i].ShowStored(item, amount);
            else
                _cells[i].Show(null, Rarity.Common, 0, null);
        }

        _storageCapacityText.Value = $"({used}/{capacity})";
        _storageFullWarningPanel.SetActive(isFull);
    }
}
