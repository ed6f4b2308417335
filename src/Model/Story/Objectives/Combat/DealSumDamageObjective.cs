/*
 * Adds up the damage of the player's own hits, as the event bus reports them. A hit counts when
 * its target is not a training target, its weapon passes the filter and CheckLocation passes.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Deal damage in person.</summary>
[TypeKey<Objective>("deal_sum_damage")]
public sealed class DealSumDamageObjective(RawNode node, References references) : Objective(node, references)
{
    public WeaponFilter Weapons { get; } = new(node);

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(DealSumDamageObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        protected override PinnedTargets Targets => PinnedTargets.Route;

        public override void Subscribe(WorldEventBus bus) => bus.OnPlayerDealDamage += OnPlayerDealDamage;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnPlayerDealDamage -= OnPlayerDealDamage;

        private void OnPlayerDealDamage(CharacterModel? target, int damage, WeaponDescription? weapon, bool isMiss)
        {
            // A hit without a target is not taken for one on a training target, so it can count. A
            // hit without a weapon passes only if the filter names no weapon ids and no tags.
            if (!WeaponFilter.CheckTargetDurabilityNoLoss(target) && objective.Weapons.CheckWeapon(weapon) && CheckLocation())
                AddProgressAmount(damage);
        }
    }
}
