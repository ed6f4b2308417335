/*
 * Adds one for each use event whose item passes the filter, without catching up on earlier uses.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Use items, anywhere.</summary>
[TypeKey<Objective>("use_item")]
public sealed class UseItemObjective(RawNode node, References references) : ItemObjective(node, references)
{
    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(UseItemObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnItemUse += OnItemUse;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnItemUse -= OnItemUse;

        private void OnItemUse(string stackId)
        {
            // There is no location check here, so location ids don't narrow the count. An id
            // missing from the references never matches.
            if (objective.Matches(stackId, World))
                AddProgressAmount(1);
        }
    }
}
