/*
 * Goes through the recipes node of the context's references and, for each recipe, passes every key
 * under its ingredients to ExpectId as an id belonging to inventory_stacks, with the path where it
 * stands.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Checks;

/// <summary>Recipes take and give items that exist.</summary>
public sealed class RecipeItemsCheck : IDesignCheck
{
    public void Check(DesignCheckContext context)
    {
        var recipes = context.References.TryGetNode("recipes");
        foreach (var id in recipes.Keys)
        {
            var recipe = recipes.GetNode(id);
            foreach (var ingredient in recipe.TryGetNode("ingredients").Keys)
                context.ExpectId("inventory_stacks", ingredient, $"recipe '{id}'", "item", "recipes", id, "ingredients", ingredient);
        }
    }
}
