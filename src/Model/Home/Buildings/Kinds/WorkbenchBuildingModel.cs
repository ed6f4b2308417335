/*
 * Ties a building to the workbench it carries. The constructor creates the workbench from the
 * building's description and record, and passes its changes on as changes of the building. Removal
 * and craft priority are then decided by asking that workbench.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>A building that carries a workbench.</summary>
[TypeKey<BuildingModel>("workbench")]
public class WorkbenchBuildingModel : BuildingModel
{
    /// <summary>Workers prefer what the player has ordered to what is produced without end.</summary>
    private const int OrderedCraftPriority = 5;

    public WorkbenchBuildingModel(WorkbenchBuildingDescription description, string instanceId, WorkbenchBuildingData data, World world)
        : base(description, instanceId, data, world)
    {
        Description = description;
        var workbench = world.References.Workbenches[description.Workbench];
        // The type in the workbench description picks the class. It receives this building while
        // the constructor still runs, so Description is set before.
        Workbench = ModelFactoryManager.Build<BaseWorkbench>(workbench.Type, workbench, data, this, world);
        Workbench.Changed += _ => CallChanged();
    }

    public new WorkbenchBuildingDescription Description { get; }

    public BaseWorkbench Workbench { get; }

    public bool IsIdleWorkbench => Workbench.Description.IdleBehaviour;

    /// <summary>
    /// Refused while an input stack, a recipe or output is left in the workbench.
    /// </summary>
    public override bool CheckRemove() =>
        Workbench is not ItemWorkbench { InputCell.Stack: not null }
        && string.IsNullOrEmpty(Workbench.GetFirstItemRecipeId())
        && !Workbench.HasOutput();

    /// <summary>
    /// With an ordered craft, the player among the workers and a PlayerAddPriority of 3, this gives
    /// 5 + 3 plus the workbench's own share.
    /// </summary>
    public int GetAdditionalCraftPriority() =>
        (IsIdleWorkbench ? 0 : OrderedCraftPriority)
        + (Work is { PlayerIsInWorkers: true } ? Workbench.Description.WorkTask?.PlayerAddPriority ?? 0 : 0)
        + Workbench.CalculateAdditionalCraftPriority();
}
