/*
 * Counts pets as the player gains them. The counter reacts to each added pet that passes both the
 * filter of the base description and the location check, and CatchUp can also credit the pets
 * already owned.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Gain pets, in any way.</summary>
[TypeKey<Objective>("add_pet_amount")]
public sealed class AddPetAmountObjective(RawNode node, References references) : PetObjective(node, references)
{
    /// <summary>What the player already has counts too.</summary>
    public bool AutocompleteHasInStorage { get; } = node.GetBool("autocomplete_has_in_storage");

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(AddPetAmountObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        protected override PinnedTargets Targets => PinnedTargets.Route;

        public override void Subscribe(WorldEventBus bus) => Pets.PetAdded += OnPetAdded;

        public override void Unsubscribe(WorldEventBus bus) => Pets.PetAdded -= OnPetAdded;

        public override void CatchUp()
        {
            // Without the flag the player starts from what is gained while subscribed; the owned
            // count has no location check, unlike the event path.
            if (objective.AutocompleteHasInStorage)
                RaiseTo(objective.CountOwned(World));
        }

        private void OnPetAdded(PetModel pet)
        {
            if (objective.Matches(pet) && CheckLocation())
                AddProgressAmount(1);
        }
    }
}
