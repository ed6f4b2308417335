/*
 * Counts finished crafts whose result matches the item filter, adding the amount each event
 * reports. With AutocompleteHasInStorage, CatchUp first raises progress to what the player already
 * owns. The resource tree is built from the objective's single recipe, if it has one.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Craft items, at any workbench anywhere.</summary>
[TypeKey<Objective>("finish_craft")]
public sealed class FinishCraftObjective(RawNode node, References references) : CraftableItemObjective(node, references)
{
    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(FinishCraftObjective objective, IObjectiveOwner owner) : ResourceTreeCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus)
        {
            base.Subscribe(bus);
            bus.OnCraftCompleted += OnCraftCompleted;
        }

        public override void Unsubscribe(WorldEventBus bus)
        {
            base.Unsubscribe(bus);
            bus.OnCraftCompleted -= OnCraftCompleted;
        }

        public override void CatchUp()
        {
            if (objective.AutocompleteHasInStorage)
                RaiseTo(objective.CountOwned(World));
        }

        protected override ResourceTree? CreateTree() => CreateTree(objective.Recipe);

        private void OnCraftCompleted(string recipeId, int amount)
        {
            // Done before the match is tested, since crafting a mere ingredient changes the lines
            // without adding progress. An id with no recipe reaches Matches as null.
            MarkConditionsDirty();
            if (objective.Matches(World.References.Recipes.GetValueOrDefault(recipeId)?.ResultId, World))
                AddProgressAmount(amount);
        }
    }
}
