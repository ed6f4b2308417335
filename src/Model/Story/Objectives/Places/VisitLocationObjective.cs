/*
 * Treats the visit as a state rather than a tally: IsMet is the location check itself, and each
 * location entry prompts a recount.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Be in one of the objective's locations.</summary>
[TypeKey<Objective>("visit_location")]
public sealed class VisitLocationObjective(RawNode node, References references) : Objective(node, references)
{
    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(VisitLocationObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        protected override PinnedTargets Targets => PinnedTargets.Route;

        public override bool IsMet => CheckLocation();

        public override void Subscribe(WorldEventBus bus) => bus.OnEnterLocation += OnEnterLocation;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnEnterLocation -= OnEnterLocation;

        /// <summary>
        /// The location passed in isn't looked at; CheckLocation decides, so entering a location
        /// outside the objective's list doesn't meet it.
        /// </summary>
        private void OnEnterLocation(LocationModel location) => Recount();
    }
}
