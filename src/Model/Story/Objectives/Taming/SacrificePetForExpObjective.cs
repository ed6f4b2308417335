/*
 * Counts pets that are given up to feed another pet. The inherited PetObjective filters choose
 * which ones count, and the counter listens to the event bus while it is subscribed.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Give pets up for another's experience.</summary>
[TypeKey<Objective>("sacrifice_pet_for_exp")]
public sealed class SacrificePetForExpObjective(RawNode node, References references) : PetObjective(node, references)
{
    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(SacrificePetForExpObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnSacrificePet += OnSacrificePet;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnSacrificePet -= OnSacrificePet;

        private void OnSacrificePet(PetModel receiver, PetModel victim)
        {
            // The filters are asked about the pet given up, not about the one that gains. A rank
            // filter of 3 thus needs a victim of rank 3 or more, whatever the receiver's rank.
            if (objective.Matches(victim))
                AddProgressAmount(1);
        }
    }
}
