/*
 * Copies either the current or the advised work of a worker into shared variables, as statusKind
 * chooses. OnStart empties them through Store, and Try fills them through the same method only if
 * the chosen work exists, so after a failure they hold empty texts, no building, zeros and false.
 */
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores a pet's present or advised work, and fails if there is none.</summary>
public sealed class BrkCharacterReadMasterMindStatus : WorkerTask
{
    public StatusKind statusKind;
    public SharedString workTaskId = new();
    public SharedString behaviorBranch = new();
    public SharedBrkBuildingVariable building = new();
    public SharedInt workTaskPriority = new();
    public SharedFloat pairWeight = new();
    public SharedBool isFromAdvice = new();

    public enum StatusKind
    {
        CurrentState,
        Advice,
    }

    public override void OnStart() => Store(null, null, 0, 0, false);

    /// <summary>
    /// Advice counts only while the worker is enabled for the planner; current work is read
    /// regardless of that, with the priority and weight from the Applied values.
    /// </summary>
    protected override bool Try(MasterMindV2CharacterIntegrationObject worker) =>
        statusKind == StatusKind.Advice
            ? worker is { IsEnabledForMasterMind: true, AdviceWorkDescription: { } advice }
                && Store(advice, worker.AdviceWorkBuilding, worker.AdviceWorkTaskPriority, worker.AdviceWorkPairWeight, true)
            : worker is { CurrentWorkDescription: { } work, IsCurrentWorkFromAdvice: var advised }
                && Store(work, worker.CurrentWorkBuilding, worker.AppliedWorkTaskPriority, worker.AppliedWorkPairWeight, advised);

    /// <summary>
    /// The result says whether there was any work and becomes that of Try; OnStart ignores it.
    /// </summary>
    private bool Store(WorkTaskDescription? work, BuildingModel? place, int priority, float weight, bool advised)
    {
        (workTaskId.Value, behaviorBranch.Value, building.Unwrap) = (work?.Id ?? "", work?.Behaviour.BehaviorBranch ?? "", place);
        (workTaskPriority.Value, pairWeight.Value, isFromAdvice.Value) = (priority, weight, advised);
        return work is not null;
    }
}
