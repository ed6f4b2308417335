/*
 * Listens for completed behaviour scenarios and adds progress when the behaviour is the configured
 * one and the location check passes; a pinned objective is pointed to by route only.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>See the scenario of a behaviour through: once for a quest, as often as its amount for a task.</summary>
[TypeKey<Objective>("behaviour")]
public sealed class BehaviourObjective(RawNode node, References references) : Objective(node, references)
{
    public string BehaviourId { get; } = node.GetId<BehaviourDescription>("behaviour_id");

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(BehaviourObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        protected override PinnedTargets Targets => PinnedTargets.Route;

        public override void Subscribe(WorldEventBus bus) => bus.OnBehaviourScenarioCompleted += OnScenarioCompleted;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnBehaviourScenarioCompleted -= OnScenarioCompleted;

        private void OnScenarioCompleted(string behaviourId)
        {
            // With an amount of 3, a task gains 1 from each completed scenario, while a quest
            // gains all 3 from the first. A scenario completed where CheckLocation fails adds
            // nothing.
            if (behaviourId == objective.BehaviourId && CheckLocation())
                AddProgressAmount(IsTask ? 1 : Amount);
        }
    }
}
