/*
 * Adds up the damage reported by cursed nexus events while CheckLocation passes. The objective
 * holds the design data and makes a counter for each owner that asks; the counter listens between
 * Subscribe and Unsubscribe.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Wear down cursed nexuses.</summary>
[TypeKey<Objective>("damage_cursed_nexus")]
public sealed class DamageCursedNexusObjective(RawNode node, References references) : Objective(node, references)
{
    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(DamageCursedNexusObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        protected override PinnedTargets Targets => PinnedTargets.Route;

        public override void Subscribe(WorldEventBus bus) => bus.OnCursedNexusDamage += OnCursedNexusDamage;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnCursedNexusDamage -= OnCursedNexusDamage;

        /// <summary>
        /// Progress grows by points of damage and not by hits: 30 and then 45 in a matching
        /// location make 75, and damage elsewhere adds nothing.
        /// </summary>
        private void OnCursedNexusDamage(int damage)
        {
            if (CheckLocation())
                AddProgressAmount(damage);
        }
    }
}
