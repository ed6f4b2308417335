/*
 * Turns the damage that pets deal into objective progress, filtered by element and location.
 * CreateCounter pairs the parsed filter with an owner, and the counter listens to the event bus
 * between Subscribe and Unsubscribe.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Have pets deal damage.</summary>
[TypeKey<Objective>("pet_deal_sum_damage")]
public sealed class PetDealSumDamageObjective(RawNode node, References references) : Objective(node, references)
{
    /// <summary>The elements of the pets that count; empty for any.</summary>
    public IReadOnlyList<string> ElementIds { get; } = node.GetIds<ElementDescription>("element_ids");

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(PetDealSumDamageObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        protected override PinnedTargets Targets => PinnedTargets.Route;

        public override void Subscribe(WorldEventBus bus) => bus.OnPetDealDamage += OnPetDealDamage;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnPetDealDamage -= OnPetDealDamage;

        private void OnPetDealDamage(CharacterModel pet, int damage)
        {
            // The amount added is the hit's damage, so hits of 30 and 50 bring 80 and not 2. The
            // location is checked last, for pets whose element has already passed.
            if (objective.ElementIds.Allows(pet.AvatarDescription.Element?.Id) && CheckLocation())
                AddProgressAmount(damage);
        }
    }
}
