/*
 * Asks the player's navigation map whether a listed location has its teleport unlocked, and asks
 * again on each location entry and each unlock.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Have the teleport of one of the objective's locations working.</summary>
[TypeKey<Objective>("unlock_teleport")]
public sealed class UnlockTeleportObjective(RawNode node, References references) : Objective(node, references)
{
    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(UnlockTeleportObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        protected override PinnedTargets Targets => PinnedTargets.Route;

        /// <summary>
        /// One unlocked teleport is enough; with no locations listed, this is false.
        /// </summary>
        public override bool IsMet =>
            objective.LocationIds.Any(id => Player.NavigationMap.IsTeleportationUnlocked(World.References.GlobalMapLocations[id]));

        public override void Subscribe(WorldEventBus bus)
        {
            bus.OnEnterLocation += OnEnterLocation;
            // This event belongs to the player's navigation map, not to the bus, so Unsubscribe
            // has to release it separately.
            Player.NavigationMap.OnTeleportUnlocked += OnTeleportUnlocked;
        }

        public override void Unsubscribe(WorldEventBus bus)
        {
            bus.OnEnterLocation -= OnEnterLocation;
            Player.NavigationMap.OnTeleportUnlocked -= OnTeleportUnlocked;
        }

        private void OnEnterLocation(LocationModel location) => Recount();

        /// <summary>
        /// The unlocked location isn't compared here, as IsMet goes through the objective's own
        /// list.
        /// </summary>
        private void OnTeleportUnlocked(GlobalMapLocationDescription location) => Recount();
    }
}
