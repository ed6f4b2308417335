using System.Diagnostics.CodeAnalysis;

namespace Murvel.Model.GlobalMap;

public sealed partial class GlobalMapModel
{
    // Awaits BuilderModel: HomeBuilder.

    // Awaits WorkbenchBuildingModel: TryFindRemoteWorkbench.

    // Awaits RepairWorkbench: GetEveryInventory.
}
