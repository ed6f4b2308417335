namespace Murvel.Model.Tooltips.Kinds;

/// <summary>The choice of a workbench's worker.</summary>
public sealed record WorkerAssignmentTooltipModel(LocationModel Location, WorkbenchBuildingModel Building) : ITooltipModel
{
    public string Type => "worker_assignment";

    public bool HideOnDeselect => false;
}
