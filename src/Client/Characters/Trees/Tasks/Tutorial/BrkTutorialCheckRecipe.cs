/*
 * Looks the recipe up by id and asks it to check itself against the home's storages. An unknown id
 * is reported through Reject, while a missing HomeBuilder makes the condition false without a
 * report.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The storages at home hold all that the recipe takes.</summary>
public sealed class BrkTutorialCheckRecipe : BrkConditional
{
    public SharedString recipeId = new();

    protected override bool Holds() =>
        Context.References.Recipes.Find(recipeId) is { } recipe
            ? Context.World.GlobalMap.HomeBuilder is { } home && recipe.CheckRecipe(home.StorageInventories)
            : this.Reject($"BehaviorDesigner: BrkTutorialCheckRecipe invalid recipe '{recipeId.Value}'.");
}
