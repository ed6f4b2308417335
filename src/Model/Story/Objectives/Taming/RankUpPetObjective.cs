/*
 * Counts rank-ups made through the merger for pets that pass the inherited PetObjective filters,
 * adding one step of progress per event while the counter is subscribed.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Raise the ranks of pets.</summary>
[TypeKey<Objective>("rank_up_pet")]
public sealed class RankUpPetObjective(RawNode node, References references) : PetObjective(node, references)
{
    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(RankUpPetObjective objective, IObjectiveOwner owner) : MergerCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnPetRankUpViaMerger += OnRankUp;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnPetRankUpViaMerger -= OnRankUp;

        private void OnRankUp(PetModel pet, int rank)
        {
            // This overload reads level and rank from the pet itself, so the result depends on the
            // pet's state at the moment when the event is raised.
            if (objective.Matches(pet))
                AddProgressAmount(1);
        }
    }
}
