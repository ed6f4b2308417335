using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Interface;

/// <summary>Opens a window about a workbench.</summary>
/// <param name="goToParentButtonAvailable">A button leads back to the list of all workbenches.</param>
public class WorkbenchBuildingDialogContext(
    string dialogId, WorkbenchBuildingModel? building, LocationModel? location, bool goToParentButtonAvailable = false)
    : BuildingDialogContext(dialogId, building, location)
{
    public new WorkbenchBuildingModel? Building => base.Building as WorkbenchBuildingModel;

    public bool GoToParentButtonAvailable { get; set; } = goToParentButtonAvailable;
}
