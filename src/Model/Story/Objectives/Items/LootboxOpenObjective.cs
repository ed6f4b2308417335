/*
 * Counts openings of one loot box, one per event, and names that box in the objective's text.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Open loot boxes of one kind.</summary>
[TypeKey<Objective>("lootbox_open")]
public sealed class LootboxOpenObjective(RawNode node, References references) : Objective(node, references)
{
    /// <summary>Also the id of the box as an item.</summary>
    public string LootboxId { get; } = node.GetId<LootboxDescription>("lootbox_id");

    public override ObjectiveUse Use => ObjectiveUse.Quest;

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    protected override void CollectArguments(ObjectiveArguments arguments)
    {
        // Without an item of that id the token isn't set, and the text keeps it in braces.
        if (arguments.References.InventoryStacks.TryGetValue(LootboxId, out var item))
            arguments.AddTerm("lootboxId", item.Name);
    }

    private sealed class Counter(LootboxOpenObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnLootboxOpen += OnLootboxOpen;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnLootboxOpen -= OnLootboxOpen;

        private void OnLootboxOpen(LootboxDescription? lootbox)
        {
            // An event that names no box counts for whichever box is asked; otherwise the ids must
            // be equal. The location isn't checked, so location ids don't narrow the count.
            if (lootbox is null || lootbox.Id == objective.LootboxId)
                AddProgressAmount(1);
        }
    }
}
