/*
 * Makes the worker adopt its advised work, then copies the resulting current work into shared
 * variables. Try succeeds even if there is no work afterwards, so a tree has to test for an empty
 * workTaskId.
 */
using Murvel.Model.Pets;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Takes up the work that the planner advises and stores it; without advice, empty texts.</summary>
public sealed class BrkCharacterApplyMasterMindAdvice : WorkerTask
{
    public SharedString workTaskId = new();
    public SharedString behaviorBranch = new();
    public SharedBrkBuildingVariable building = new();

    /// <summary>
    /// Clears the results of an earlier run, so that they do not linger if Try is not reached.
    /// </summary>
    public override void OnStart() => (workTaskId.Value, behaviorBranch.Value, building.Unwrap) = ("", "", null);

    protected override bool Try(MasterMindV2CharacterIntegrationObject worker)
    {
        worker.ApplyAdviceToCurrentWork();
        var work = worker.CurrentWorkDescription;
        (workTaskId.Value, behaviorBranch.Value) = (work?.Id ?? "", work?.Behaviour.BehaviorBranch ?? "");
        building.Unwrap = worker.CurrentWorkBuilding;
        return true;
    }
}
