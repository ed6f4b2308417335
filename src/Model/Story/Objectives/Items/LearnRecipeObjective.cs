/*
 * Completes in one step once every listed recipe is known, whether learned before or after the
 * counter began to listen.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Know all of some recipes.</summary>
[TypeKey<Objective>("learn_recipe")]
public sealed class LearnRecipeObjective(RawNode node, References references) : Objective(node, references)
{
    public IReadOnlyList<string> RecipeIds { get; } = node.GetIds<RecipeDescription>("recipe_ids");

    public override ObjectiveUse Use => ObjectiveUse.Quest;

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(LearnRecipeObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        /// <summary>
        /// Knowing 2 of 3 recipes gives no partial progress, and an empty list is met at once.
        /// </summary>
        public override bool IsMet => objective.RecipeIds.All(id => Player.Recipes.IsRecipeLearned(World.References.Recipes[id]));

        public override void Subscribe(WorldEventBus bus) => Player.Recipes.OnLearned += OnLearned;

        public override void Unsubscribe(WorldEventBus bus) => Player.Recipes.OnLearned -= OnLearned;

        /// <summary>
        /// The id isn't compared with the list, since the recount checks the whole list and raises
        /// progress only when none is missing.
        /// </summary>
        private void OnLearned(string recipeId) => Recount();
    }
}
