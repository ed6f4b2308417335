using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Home;

/// <summary>The way into a workbench's own window.</summary>
public static class WorkbenchWindows
{
    public static DialogContext CreateContext(WorkbenchBuildingModel building, LocationModel location, bool goToParent = false)
    {
        var id = building.Workbench.DialogId ?? CraftDialog.Id;
        WorkbenchBuildingDialogContext context = building.Workbench switch
        {
            IncubatorWorkbench => new IncubatorDialogContext(id, building, location),
            PetFeederWorkbench => new PetDialogContext(id, building, location),
            ElectricityGeneratorWorkbench => new ElectricityGeneratorDialogContext(id, building, location),
            _ => new WorkbenchCraftDialogContext(id, building, location),
        };
        context.GoToParentButtonAvailable = goToParent;
        return context;
    }

    /// <summary>One that is missing, broken or under construction opens nothing.</summary>
    /// <param name="goToParent">A button leads back to the list of workbenches or fields.</param>
    public static void OpenWorkbench(
        this GameManager manager, WorkbenchBuildingModel? building, LocationModel location, bool goToParent = false)
    {
        if (building is not null && !building.Workbench.IsDisabled())
            manager.DialogsManager.ShowFullscreenDialog(CreateContext(building, location, goToParent));
    }
}
