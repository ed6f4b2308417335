/*
 * Shows the stock of a self-running workbench's product and the first reason why it may stand
 * still. OnSetup finds the warehouse that serves the workbench, then listens to its cells and to
 * worker changes. Both lead to Refresh, which works out the amount and the warning again.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>The row of a workbench that produces by itself: how full the store of its product is, and what it lacks.</summary>
public sealed class WorkshopIdlePanelItem : WorkshopPanelItem
{
    [Authored] private Text _capacityText;
    [Authored] private Text _warningText;
    [Authored] private TooltipProviderController _tooltipProviderController;

    private WorkbenchBuildingModel? _producer;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        // The tooltip is built on request from _producer, which is still null before the first
        // OnSetup.
        _tooltipProviderController.Setup(BuildTooltipModel);
    }

    protected override void OnSetup(BuildingModel building)
    {
        if (building is not WorkbenchBuildingModel producer)
            return;
        _producer = producer;
        var store = World.GlobalMap.HomeBuilder?.StorageInventories.Warehouses.FindWarehouseForWorkbench(producer)?.WarehouseInventory;
        ListenWhileShown(store, nameof(WarehouseInventory.CellChanged), (WarehouseCell _, int _, int _) => Refresh(producer, store));
        // Reacts to a change of any worker; Refresh looks up the one assigned here.
        ListenWhileShown(World.Player.Pets.PetWorkers, nameof(PetWorkersModel.WorkerChanged), (PetModel _) => Refresh(producer, store));
        Refresh(producer, store);
    }

    /// <summary>Says where a remote one stands.</summary>
    private TooltipModel? BuildTooltipModel() =>
        _producer?.Description is { Location: { } place } building && place.Id != World.GlobalMapMovement.HomeLocationId
            ? TooltipModel.BuildFromText(
                building.GetName(), "mur_building_management_look_location_name".ToLocalized(place.Name.ToLocalized()), World)
            : null;

    private void Refresh(WorkbenchBuildingModel producer, WarehouseInventory? store)
    {
        // The product is the result of the workbench's first recipe. Without a recipe or a store
        // there is no cell, and the capacity reads "0/0".
        var cell = producer.Workbench.GetFirstItemRecipeId() is { } recipeId
            ? store?.FindCell(World.References.InventoryStacks[World.References.Recipes[recipeId].ResultId])
            : null;
        // The order decides which reason is named: a missing store hides a missing worker, and
        // that hides a full store. A missing cell or one of size 0 doesn't count as full.
        var warning = store is null ? "ui_workbench_stop_reason_no_storage"
            : World.Player.Pets.PetWorkers.GetAssignedPet(producer) is null ? "mur_building_management_no_workers"
            : cell is { Size: > 0, SpaceLeft: <= 0 } ? "ui_workbench_stop_reason_no_free_space"
            : null;
        _capacityText.Value = $"{cell?.Amount ?? 0}/{cell?.Size ?? 0}";

        // Null when nothing is lacking.
        _warningText.ShowText(warning?.ToLocalized());
    }
}
