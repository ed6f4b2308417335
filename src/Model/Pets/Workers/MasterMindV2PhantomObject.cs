using Murvel.Model.Home;

namespace Murvel.Model.Pets;

/// <summary>A target of the planner: a construction site, or else a workbench that asks for workers.</summary>
/// <param name="IsRemote">It stands in another location.</param>
public readonly record struct MasterMindV2PhantomObject(
    BuildingModel? Construct,
    WorkbenchBuildingModel? CraftBuilding,
    WorkModel Work,
    WorkTaskDescription WorkTask,
    bool PlayerIsInWorkers,
    int WorkTaskPriority,
    bool IsRemote)
{
    public BaseWorkbench? CraftWorkbench => CraftBuilding?.Workbench;
}
