/*
 * Counts the items spent on levelling pets, limited to the listed stacks if there are such. Its
 * counter receives one dictionary of stack ids and amounts per use from the event bus.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Spend items on the levels of pets.</summary>
[TypeKey<Objective>("pet_leveling_item_used")]
public sealed class PetLevelingItemUsedObjective(RawNode node, References references) : Objective(node, references)
{
    /// <summary>Empty for any.</summary>
    public IReadOnlyList<string> StackIds { get; } = node.GetIds<InventoryStackDescription>("stack_ids");

    public override ObjectiveUse Use => ObjectiveUse.Quest;

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(PetLevelingItemUsedObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnPetLevelingItemUsed += OnUsed;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnPetLevelingItemUsed -= OnUsed;

        /// <summary>
        /// Amounts are summed, not entries: if the filter lists only stack a, a use of 3 a and 2 b
        /// adds 3. When no stack passes, the sum is 0.
        /// </summary>
        private void OnUsed(IReadOnlyDictionary<string, int> items) =>
            AddProgressAmount(items.Where(item => objective.StackIds.Allows(item.Key)).Sum(item => item.Value));
    }
}
