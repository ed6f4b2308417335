/*
 * Takes progress from a fresh count of the worn items that pass the filter, made at each matching
 * equip event and, for a quest, at each catch-up too.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Wear items. A quest keeps the highest count and sees what is worn already; a task follows the count.</summary>
[TypeKey<Objective>("equip")]
public sealed class EquipObjective(RawNode node, References references) : ItemObjective(node, references)
{
    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(EquipObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        private int WornAmount => Player.Character.Equip.GetStacksAmount(objective.Filter);

        public override void Subscribe(WorldEventBus bus) => bus.OnPlayerEquipAdded += OnPlayerEquipAdded;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnPlayerEquipAdded -= OnPlayerEquipAdded;

        public override void CatchUp()
        {
            // A task skips this, so items worn beforehand count only once another matching item is
            // put on.
            if (!IsTask)
                RaiseTo(WornAmount);
        }

        private void OnPlayerEquipAdded(IInventoryStack stack)
        {
            // With progress 2 and one match worn, a task falls to 1 and a quest stays at 2.
            if (objective.Filter.Check(stack.GetDescription()))
                SetProgressAmount(IsTask ? WornAmount : Math.Max(WornAmount, Progress));
        }
    }
}
