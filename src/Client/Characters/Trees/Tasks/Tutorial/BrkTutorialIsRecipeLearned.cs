/*
 * Finds the recipe by id, then asks the player's recipes. An unknown id simply counts as not
 * learned.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The player knows the recipe.</summary>
public sealed class BrkTutorialIsRecipeLearned : BrkConditional
{
    public SharedString recipeId = new();

    protected override bool Holds() =>
        Context.References.Recipes.Find(recipeId) is { } recipe && Context.Player.Recipes.IsRecipeLearned(recipe);
}
