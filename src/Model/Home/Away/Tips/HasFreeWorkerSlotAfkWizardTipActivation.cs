/*
 * Applies a tip while the count of free worker slots is above zero, read anew at each test.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>There is room for another worker.</summary>
[TypeKey<AfkWizardTipActivation>("has_free_worker_slot")]
public sealed class HasFreeWorkerSlotAfkWizardTipActivation : AfkWizardTipActivation
{
    public override bool IsActivated(World world) => world.Player.Pets.PetWorkers.GetFreeSlotsCount() > 0;
}
