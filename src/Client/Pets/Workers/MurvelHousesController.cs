/*
 * Waits for buildings added to the battle's location and binds a pet to each workbench that has a
 * work task and no pet yet. If no pet qualifies, the workbench is left unbound.
 */
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>Sends the ablest free pet with a bed to each new workbench.</summary>
public sealed class MurvelHousesController : BattleBehaviour, IBattlePart
{
    public MurvelHousesController(BattleController battle) : base(battle) =>
        Listen(battle.Location.Buildings, nameof(LocationBuildings.Added), HandleBuildingAdded);

    private PetWorkersModel Workers => Player.Pets.PetWorkers;

    private void HandleBuildingAdded(BuildingModel building)
    {
        if (building is not WorkbenchBuildingModel { Workbench.Description.WorkTask: { } task } workbench || Workers.GetBoundPet(workbench) is not null)
            return;
        // ContainsKey has to filter first, because MaxBy looks the task up in WorkTasks. Of pets
        // with levels 2 and 4 the second is taken; with none left, MaxBy gives null.
        var best = Player.Pets.Pets.AllPets
            .Where(pet => !pet.InPocket && pet.CheckPetForBoundWorkbench() && pet.WorkTasks.ContainsKey(task)
                && Workers.HasFreeHomeSlotForElement(pet.AvatarDescription.Element))
            .MaxBy(pet => pet.WorkTasks[task].Level);
        if (best is not null)
            Workers.SetWorkerBoundWorkbench(best, workbench);
    }
}
