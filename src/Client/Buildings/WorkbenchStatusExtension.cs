namespace Murvel.Client.Buildings;

/// <summary>Why a workbench with orders may stand still.</summary>
public static class WorkbenchStatusExtension
{
    /// <summary>It has no room for what it makes.</summary>
    public static bool IsFull(this RegularWorkbench workbench) =>
        !workbench.IsProducing() && workbench.CraftQueue.Count > 0 && !workbench.CanOutputToWarehouse();

    public static bool HasAnyWorkerWithRequiredSkill(this BaseWorkbench workbench, World world) =>
        workbench.Description.WorkTask is not { EnabledForAll: false } task
        || world.Player.Pets.PetWorkers.WorkersList.Exists(pet => pet.WorkTasks.ContainsKey(task));
}
