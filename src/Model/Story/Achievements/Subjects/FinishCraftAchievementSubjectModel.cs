/*
 * Adds the amount carried by a craft event when its recipe is listed.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Counts what listed recipes have produced.</summary>
[TypeKey<AchievementSubjectModel>("finish_craft")]
public sealed class FinishCraftAchievementSubjectModel(
    FinishCraftAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<FinishCraftAchievementSubjectDescription>(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => bus.OnCraftCompleted += OnCraftCompleted;

    protected override void OnUnsubscribe(WorldEventBus bus) => bus.OnCraftCompleted -= OnCraftCompleted;

    private void OnCraftCompleted(string recipeId, int amount)
    {
        // The output is counted and not the number of crafts: one craft that yields 5 adds 5. A
        // recipe outside the list leaves the amount as it is.
        if (Description.RecipeIds.Contains(recipeId))
            Add(amount);
    }
}

/// <summary>The keys of <see cref="FinishCraftAchievementSubjectModel"/>.</summary>
[TypeKey<AchievementSubjectDescription>("finish_craft")]
public sealed class FinishCraftAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    /// <summary>
    /// An empty list matches no recipe, so nothing would be counted.
    /// </summary>
    public IReadOnlyList<string> RecipeIds { get; } = node.GetIds<RecipeDescription>("recipe_ids");
}
