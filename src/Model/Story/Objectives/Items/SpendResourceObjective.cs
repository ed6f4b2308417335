/*
 * Sets progress to the size of the latest drop in the chosen resource, so separate payments don't
 * add up.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Spend an amount of a resource at one go.</summary>
[TypeKey<Objective>("spend_resource")]
public sealed class SpendResourceObjective(RawNode node, References references) : Objective(node, references)
{
    public string Resource { get; } = node.GetId<ResourceDescription>("resource");

    public override ObjectiveUse Use => ObjectiveUse.Quest;

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(SpendResourceObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnPlayerResourceChanged += OnPlayerResourceChanged;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnPlayerResourceChanged -= OnPlayerResourceChanged;

        private void OnPlayerResourceChanged(Resource resource, double oldValue, double newValue)
        {
            // Gains and other resources are skipped. A fall from 100 to 70 gives 30, and a later
            // one from 70 to 50 gives 20 in its place, so an amount of 50 isn't reached. Halves
            // round to the even number: 2.5 becomes 2.
            if (resource.Description.Id == objective.Resource && newValue < oldValue)
                SetProgressAmount((int)Math.Round(oldValue - newValue));
        }
    }
}
