/*
 * Decides for a recipe id whether the offer applies, by comparing it with the description and then
 * looking at the recipe's level, the home's workbenches and the stored items. Nothing is kept
 * between checks.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Offers the item of a recipe that was just learned and can't be crafted yet.</summary>
[TypeKey<ContextOfferModel>("first_recipe_item")]
public sealed class FirstRecipeItemContextOfferModel(
    FirstRecipeItemContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    /// <summary>
    /// The id is compared first, so the search through buildings and storage runs only for the
    /// described recipe at level 1.
    /// </summary>
    public bool Check(string recipeId) =>
        recipeId == description.RecipeId && World.Player.Recipes.GetRecipeLevel(recipeId) == 1
            && !CanCraft(World.References.Recipes[recipeId]);

    /// <summary>
    /// Needs a finished workbench at home that lists the recipe, and enough of each ingredient.
    /// Without a home the left side is null, not true, so the recipe counts as not craftable. If 3
    /// are needed, 2 in storage and 1 in the inbox are enough.
    /// </summary>
    private bool CanCraft(RecipeDescription recipe) =>
        World.GlobalMap.GetHomeLocation()?.Buildings.Get<WorkbenchBuildingModel>().Any(building =>
            !building.IsUnderConstruction()
                && World.References.Workbenches[building.Description.Workbench].RecipeIds.Contains(recipe.Id)) == true
        && recipe.Ingredients.All(ingredient => OfferPlaces.CountStored(ingredient.Key, World) >= ingredient.Value);
}
