/*
 * Carries the building and location for a warehouse dialog, and the dialogs that may be opened in
 * its place.
 */
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Items;

/// <summary>Opens a warehouse.</summary>
public sealed class WarehouseDialogContext : BuildingDialogContext
{
    public WarehouseDialogContext(string dialogId, BuildingModel? building = null, LocationModel? location = null)
        : base(dialogId, building, location)
    {
        if (building is not null)
            AllowedDialogIds.UnionWith([WarehouseDialog.Id, "collection_upgrade", "craft"]);
    }

    /// <summary>Of the warehouse that a workbench fills.</summary>
    public WarehouseDialogContext(string dialogId, BuildingModel building, WorkbenchCraftDialogContext from)
        : this(dialogId, building, from.Location)
    {
        // Null when the source context's building is not a workbench.
        ProductionSource = from.Building as WorkbenchBuildingModel;
        // Adds the workbench's own dialog to those that the chained constructor allowed. The
        // fallback is already among them.
        AllowedDialogIds.Add(ProductionSource?.Workbench.DialogId ?? "craft");
    }

    public WorkbenchBuildingModel? ProductionSource { get; }
}
