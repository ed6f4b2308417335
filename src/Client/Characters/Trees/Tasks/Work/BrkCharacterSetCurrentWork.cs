using Murvel.Model.Pets;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Says what a pet works at, whatever the planner advises; an empty id says that it rests.</summary>
public sealed class BrkCharacterSetCurrentWork : WorkerTask
{
    public SharedString workTaskId = new();
    public SharedBrkBuildingVariable building = new();
    public SharedString retBehaviorBranch = new();

    protected override bool Try(MasterMindV2CharacterIntegrationObject worker)
    {
        var work = Context.References.WorkTasks.Find(workTaskId);
        retBehaviorBranch.Value = work?.Behaviour.BehaviorBranch ?? "";
        if (work is null && !workTaskId.IsEmpty())
            return this.Reject($"BehaviorDesigner: BrkCharacterSetCurrentWork wrong work task id:{workTaskId.Value} is not exist");
        worker.SetCurrentWork(work, building.Unwrap);
        return true;
    }
}
