using Murvel.Model.Core;
using Murvel.Model.Places;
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
        protected override PinnedTargets Targets => PinnedTargets.UseTarget | PinnedTargets.Route;

        public override void Subscribe(WorldEventBus bus)
        {
            bus.OnEnterLocation += OnEnterLocation;
            bus.OnCursedNexusDestroy += OnCursedNexusDestroy;
        }

        public override void Unsubscribe(WorldEventBus bus)
        {
            bus.OnEnterLocation -= OnEnterLocation;
            bus.OnCursedNexusDestroy -= OnCursedNexusDestroy;
        }

        /// <summary>Whoever has broken the one that stands here would have to wait until the location is made anew.</summary>
        public override void CatchUp()
        {
            if (objective.LocationIds.Count > 0 && IsAtLocation && World.GlobalMap.Current is { } location && !HasNexus(location))
                RaiseTo(1);
        }

        public override bool CheckRelationTo(string useTargetId) =>
            IsAtLocation && World.References.ResourceObjects.GetValueOrDefault(useTargetId) is { CursedNexus: true };

        private static bool HasNexus(LocationModel location)
        {
            foreach (var resource in location.ResourceObjects.AsSpan())
            {
                if (resource is { Description.CursedNexus: true, Amount: > 0 })
                    return true;
            }

            return false;
        }

        private void OnEnterLocation(LocationModel location) => Recount();

        private void OnCursedNexusDestroy()
        {
            if (IsAtLocation)
                Add(1);
        }
    }
}
