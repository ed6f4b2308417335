/*
 * Counts level gains of pets that pass the inherited PetObjective filters. The counter takes its
 * building relation from MergerCounter and hears of level gains through the event bus while
 * subscribed.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Have pets gain levels; each level counts.</summary>
[TypeKey<Objective>("pet_level_up")]
public sealed class PetLevelUpObjective(RawNode node, References references) : PetObjective(node, references)
{
    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(PetLevelUpObjective objective, IObjectiveOwner owner) : MergerCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnPetLevelUp += OnPetLevelUp;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnPetLevelUp -= OnPetLevelUp;

        private void OnPetLevelUp(PetModel pet, int achievedLevel)
        {
            // The level comes from the event and not from pet.Level, so the filter judges the
            // level just reached. Each event adds 1, whatever that level is.
            if (objective.Matches(pet, achievedLevel))
                AddProgressAmount(1);
        }
    }
}
