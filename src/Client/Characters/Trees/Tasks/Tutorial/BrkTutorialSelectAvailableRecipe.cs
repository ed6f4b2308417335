using Murvel.Model.Story;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the recipe of the building that an objective wants, if the player can afford it.</summary>
public sealed class BrkTutorialSelectAvailableRecipe : InstantAction
{
    public SharedString questId = new();
    public SharedString recipeId = new();

    protected override bool Try()
    {
        if (Context.References.QuestSubjectDescriptions.Find(questId)?.Objective is not BuildObjective objective
            || !Context.References.Recipes.TryGetValue(objective.Building.Id, out var recipe)
            || Context.World.GlobalMap.HomeBuilder is not { } home || !recipe.CheckRecipe(home.StorageInventories))
            return false;
        recipeId.Value = recipe.Id;
        return true;
    }
}
