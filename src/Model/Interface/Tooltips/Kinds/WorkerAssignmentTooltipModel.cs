/*
 * Hands over the location together with the workbench whose worker is chosen, and opts out of
 * hiding on deselect.
 */
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Model.Interface;

/// <summary>The choice of a workbench's worker.</summary>
public sealed record WorkerAssignmentTooltipModel(LocationModel Location, WorkbenchBuildingModel Building) : ITooltipModel
{
    public string Type => "worker_assignment";

    public bool HideOnDeselect => false;
}
