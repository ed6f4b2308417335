/*
 * Counts destroyed cursed nexuses, one for each event that arrives while CheckLocation passes. The
 * objective makes a counter for an owner, and the counter listens between Subscribe and
 * Unsubscribe.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Destroy cursed nexuses.</summary>
[TypeKey<Objective>("destroy_cursed_nexus")]
public sealed class DestroyCursedNexusObjective(RawNode node, References references) : Objective(node, references)
{
    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(DestroyCursedNexusObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        protected override PinnedTargets Targets => PinnedTargets.Route;

        public override void Subscribe(WorldEventBus bus) => bus.OnCursedNexusDestroy += OnCursedNexusDestroy;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnCursedNexusDestroy -= OnCursedNexusDestroy;

        /// <summary>
        /// The event doesn't say which nexus fell, so the location is the only thing that can be
        /// tested, and it is tested at the moment of the event.
        /// </summary>
        private void OnCursedNexusDestroy()
        {
            if (CheckLocation())
                AddProgressAmount(1);
        }
    }
}
