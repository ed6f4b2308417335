/*
 * Opens an incubator's window; given a building, the player can switch by tabs between "incubator"
 * and "collection_upgrade".
 */
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Interface;

/// <summary>Opens an incubator.</summary>
public sealed class IncubatorDialogContext : WorkbenchBuildingDialogContext
{
    public IncubatorDialogContext(string dialogId, WorkbenchBuildingModel? building, LocationModel? location)
        : base(dialogId, building, location) => AllowTabsOfBuilding("incubator");
}
