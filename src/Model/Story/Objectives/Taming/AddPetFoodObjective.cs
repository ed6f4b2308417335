/*
 * Completes as soon as food is added to a feeder. The fill event is bound straight to SetComplete,
 * so neither the amount of food nor the number of fills is looked at.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Put food into the feeder; once is enough.</summary>
[TypeKey<Objective>("add_pet_food")]
public sealed class AddPetFoodObjective(RawNode node, References references) : Objective(node, references)
{
    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(AddPetFoodObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        /// <summary>
        /// A task gets no pin at all; otherwise the pin goes to buildings that CheckRelationTo
        /// accepts, which is any feeder.
        /// </summary>
        protected override PinnedTargets Targets => IsTask ? PinnedTargets.None : PinnedTargets.Building;

        public override void Subscribe(WorldEventBus bus) => bus.OnFillFeederFoodAdded += SetComplete;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnFillFeederFoodAdded -= SetComplete;

        public override bool CheckRelationTo(BuildingModel building) => building is FeederBuildingModel;
    }
}
