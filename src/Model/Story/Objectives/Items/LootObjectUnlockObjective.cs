/*
 * Counts unlock events one by one and, for a pinned quest, tells which objects to mark. Counting
 * and marking share one match of id and location, so the marks follow the same rule as the count.
 * Unlocks from before the counter listened aren't caught up.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Unlock chests and the like.</summary>
[TypeKey<Objective>("loot_object_unlock")]
public sealed class LootObjectUnlockObjective(RawNode node, References references) : Objective(node, references)
{
    /// <summary>Empty for any.</summary>
    public IReadOnlyList<string> LootObjectIds { get; } = node.GetIds<LootObjectDescription>("loot_object_ids");

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(LootObjectUnlockObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        /// <summary>
        /// A task offers only the route, so its listeners hold none for loot objects.
        /// </summary>
        protected override PinnedTargets Targets => PinnedTargets.Route | (IsTask ? PinnedTargets.None : PinnedTargets.LootObject);

        public override void Subscribe(WorldEventBus bus) => bus.OnLootObjectUnlock += OnLootObjectUnlock;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnLootObjectUnlock -= OnLootObjectUnlock;

        /// <summary>
        /// Drops an object whose unlock state is already set, which leaves the ones still to be
        /// opened.
        /// </summary>
        public override bool CheckRelationTo(LootObjectModel lootObject) =>
            !lootObject.UnlockModel.State && Matches(lootObject.Description);

        private bool Matches(LootObjectDescription description) => objective.LootObjectIds.Allows(description.Id) && CheckLocation();

        private void OnLootObjectUnlock(LootObjectDescription description)
        {
            if (Matches(description))
                AddProgressAmount(1);
        }
    }
}
