/*
 * Counts pets that evolve through a merger. The counter hears of each such pet from the bus and
 * adds one if the filter of the base description accepts it; there is no CatchUp here, so
 * evolutions made before subscribing are not credited.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Evolve pets by merging.</summary>
[TypeKey<Objective>("evolve_pet")]
public sealed class EvolvePetObjective(RawNode node, References references) : PetObjective(node, references)
{
    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(EvolvePetObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnPetEvolveViaMerger += OnEvolved;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnPetEvolveViaMerger -= OnEvolved;

        private void OnEvolved(PetModel pet)
        {
            if (objective.Matches(pet))
                AddProgressAmount(1);
        }
    }
}
