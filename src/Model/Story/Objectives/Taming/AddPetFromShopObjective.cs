/*
 * Counts pets that come from the shop or from a top-up offer. Both sources raise their own event,
 * and the counter sends them to one handler that adds one per pet, whatever its species.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Get pets from the shop or from a top-up offer.</summary>
[TypeKey<Objective>("add_pet_from_shop")]
public sealed class AddPetFromShopObjective(RawNode node, References references) : Objective(node, references)
{
    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(AddPetFromShopObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus)
        {
            Pets.PetAddedFromShop += OnPetAdded;
            Pets.PetAddedFromTopUpOffer += OnPetAdded;
        }

        public override void Unsubscribe(WorldEventBus bus)
        {
            // Must mirror Subscribe for both events; a handler left behind would keep counting
            // after the counter is dropped.
            Pets.PetAddedFromShop -= OnPetAdded;
            Pets.PetAddedFromTopUpOffer -= OnPetAdded;
        }

        private void OnPetAdded(PetModel pet) => AddProgressAmount(1);
    }
}
