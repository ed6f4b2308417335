/*
 * Counts pets gained in the right location and points the player to wild ones that fit. The
 * counter adds one for each matching pet, while CatchUp credits owned pets under the same location
 * check. That check can change as the player moves, so a task also recounts on entering a
 * location.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Gain pets, with the pin on wild ones. Pets that the player owns count only while the player is in the location.</summary>
[TypeKey<Objective>("catch")]
public sealed class CatchObjective(RawNode node, References references) : PetObjective(node, references)
{
    /// <summary>What the player already has counts too.</summary>
    public bool AutocompleteHasInStorage { get; } = node.GetBool("autocomplete_has_in_storage");

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(CatchObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        protected override PinnedTargets Targets => PinnedTargets.Character | PinnedTargets.Route;

        public override void Subscribe(WorldEventBus bus)
        {
            Pets.PetAdded += OnPetAdded;
            if (IsTask)
                bus.OnEnterLocation += OnEnterLocation;
        }

        public override void Unsubscribe(WorldEventBus bus)
        {
            Pets.PetAdded -= OnPetAdded;
            // Removed without asking IsTask, since taking off a handler that was never added does
            // nothing.
            bus.OnEnterLocation -= OnEnterLocation;
        }

        public override void CatchUp()
        {
            if (objective.AutocompleteHasInStorage && CheckLocation())
                RaiseTo(objective.CountOwned(World));
        }

        /// <summary>
        /// A character is pinned only if the location fits, the filter accepts it and it can be
        /// caught, so the pin does not lead to creatures that could not count.
        /// </summary>
        public override bool CheckRelationTo(CharacterModel character) =>
            CheckLocation() && objective.Filter.Check(character) && CreatureFilter.IsCatchTarget(character, World);

        private void OnPetAdded(PetModel pet)
        {
            if (objective.Matches(pet) && CheckLocation())
                AddProgressAmount(1);
        }

        private void OnEnterLocation(LocationModel location) => Recount();
    }
}
