/*
 * Goes through the whole recipe table after a recipe is learned and raises the subject to the
 * number of known ones that fit the rarity and level.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Counts the recipes that the player knows for items of a rarity.</summary>
[TypeKey<AchievementSubjectModel>("learn_recipe")]
public sealed class LearnRecipeAchievementSubjectModel(
    LearnRecipeAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<LearnRecipeAchievementSubjectDescription>(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => Player.Recipes.OnLearned += OnLearned;

    protected override void OnUnsubscribe(WorldEventBus bus) => Player.Recipes.OnLearned -= OnLearned;

    /// <summary>
    /// Counts recipes and not items: two known recipes with the same result make 2.
    /// </summary>
    protected override void CatchUp() => RaiseTo(World.References.Recipes.Values.Count(Counts));

    /// <summary>
    /// A result id without an inventory stack gives null, which equals no rarity, so the recipe is
    /// left out. The level is asked only of learned recipes.
    /// </summary>
    private bool Counts(RecipeDescription recipe) =>
        World.References.InventoryStacks.GetValueOrDefault(recipe.ResultId)?.Rarity == Description.Rarity
        && Player.Recipes.IsRecipeLearned(recipe) && Player.Recipes.GetRecipeLevel(recipe.Id) >= Description.MinLevel;

    /// <summary>
    /// The recipe must already be reported as learned here, since the recount reads the player's
    /// recipes and not the id.
    /// </summary>
    private void OnLearned(string recipeId) => CatchUp();
}

/// <summary>The keys of <see cref="LearnRecipeAchievementSubjectModel"/>.</summary>
[TypeKey<AchievementSubjectDescription>("learn_recipe")]
public sealed class LearnRecipeAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    public Rarity Rarity { get; } = node.GetEnum<Rarity>("rarity");

    /// <summary>
    /// The bound is inclusive: with 3, a recipe at level 3 counts and one at level 2 does not.
    /// </summary>
    public int MinLevel { get; } = node.GetInt("min_level");
}
