/*
 * Carries a workbench and its location to the window, and finds the stores that belong to it. The
 * constructor adds the ids of the tabs to AllowedDialogIds, whichever dialogId it is given. Both
 * lookups go through Warehouses, which is null as soon as the location or its builder is missing.
 */
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;

namespace Murvel.Client.Interface;

/// <summary>Opens a workbench with all its tabs: crafting, repairs, upgrades and the stores that it fills.</summary>
public sealed class WorkbenchCraftDialogContext : WorkbenchBuildingDialogContext
{
    public WorkbenchCraftDialogContext(
        string dialogId, WorkbenchBuildingModel? building, LocationModel? location, bool goToParentButtonAvailable = false)
        : base(dialogId, building, location, goToParentButtonAvailable) =>
        AllowedDialogIds.UnionWith(
            ["craft", "repair_workbench", "recycle_workbench", "collection_upgrade", "workbench_augmentation", "warehouse", "loot"]);

    private WarehousesModel? Warehouses => Location?.Builder?.StorageInventories.Warehouses;

    /// <summary>
    /// False, with a null result, when Building is null, Warehouses can't be reached or it has no
    /// match; on true the caller may use the result without a null check.
    /// </summary>
    public bool TryGetWarehouseForWorkbench([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out WarehouseBuildingModel? warehouse) =>
        (warehouse = Building is null ? null : Warehouses?.GetWarehouseForWorkbench(Building)) is not null;

    public bool TryGetContainerForWorkbench([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out ContainerBuildingModel? container) =>
        (container = Building is null ? null : Warehouses?.GetContainerForWorkbench(Building)) is not null;
}
