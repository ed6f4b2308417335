/*
 * Counts the pets that are healed. The counter adds to its progress on each heal event without
 * filtering by species, and there is no credit for earlier heals.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Heal pets with food; once is enough for a task.</summary>
[TypeKey<Objective>("heal_pet")]
public sealed class HealPetObjective(RawNode node, References references) : Objective(node, references)
{
    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(HealPetObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnPetHealed += OnPetHealed;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnPetHealed -= OnPetHealed;

        /// <summary>
        /// For an Amount of 5, one heal gives a task all 5 but a quest only 1.
        /// </summary>
        private void OnPetHealed(PetModel pet) => AddProgressAmount(IsTask ? Amount : 1);
    }
}
