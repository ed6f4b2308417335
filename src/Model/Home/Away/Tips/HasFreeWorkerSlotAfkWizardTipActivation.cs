using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>There is room for another worker.</summary>
[TypeKey<AfkWizardTipActivation>("has_free_worker_slot")]
public sealed class HasFreeWorkerSlotAfkWizardTipActivation : AfkWizardTipActivation
{
    public override bool IsActivated(World world) => world.Player.Pets.PetWorkers.GetFreeSlotsCount() > 0;

    /// <summary>A house for somebody who has no work yet, if there is one.</summary>
    public override BuildingDescription? FindPlace(World world)
    {
        var workers = world.Player.Pets.PetWorkers;
        return workers.GetHomeHouses().Where(house => workers.GetFreeSlots(house) > 0).Select(static house => house.Description)
            .MaxBy(house => world.Player.Pets.Pets.AllPets.Exists(pet => !pet.IsBoundWithWorkbench && pet.AvatarDescription.Element == house.Element));
    }
}
