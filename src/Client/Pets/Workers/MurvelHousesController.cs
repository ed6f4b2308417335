using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Client.Pets;

/// <summary>Gives a new workbench at home the best free pet that can work at it and has a bed.</summary>
public sealed class MurvelHousesController : BattleBehaviour, IBattlePart
{
    public MurvelHousesController(BattleController battle) : base(battle) =>
        Listen(battle.Location.Buildings, nameof(LocationBuildings.Added), HandleBuildingAdded);

    private void HandleBuildingAdded(BuildingModel building)
    {
        var workers = Player.Pets.PetWorkers;
        if (building is not WorkbenchBuildingModel { Workbench.Description.WorkTask: { } task } workbench
            || workers.GetBoundPet(workbench) is not null)
            return;

        var best = Player.Pets.Pets.AllPets
            .Where(pet => !pet.InPocket && pet.CheckPetForBoundWorkbench() && pet.WorkTasks.ContainsKey(task))
            .Where(pet => workers.HasFreeHomeSlotForElement(pet.AvatarDescription.Element))
            .MaxBy(pet => pet.WorkTasks[task].Level);
        if (best is not null)
            workers.SetWorkerBoundWorkbench(best, workbench);
    }
}
