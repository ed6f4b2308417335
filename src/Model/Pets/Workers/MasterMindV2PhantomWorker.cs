namespace Murvel.Model.Pets;

/// <summary>A pet as the planner sees it. The indices are those of targets, -1 for none.</summary>
/// <param name="WorkerFoodAmount">What it can still use up before it must eat.</param>
public readonly record struct MasterMindV2PhantomWorker(
    PetModel Worker, double WorkerFoodAmount, double WorkSpeedModifier, int BoundWithWorkbenchIndex, int ForcedToConstructBuildingIndex);
