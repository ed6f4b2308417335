using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Model.Items;

// What the registry fills in once all tables are built.
public partial class InventoryStackDescription
{
    /// <summary>Ten times the item's position in its table: inventories are sorted by it.</summary>
    public int SortingOrder { get; internal set; }

    /// <summary>The id of the container building that is made for this item.</summary>
    public string? StoredAtBuilding { get; internal set; }

    /// <summary>The first workbench in the table that crafts it.</summary>
    public BuildingDescription? ProducedAtWorkbenchBuilding { get; internal set; }

    public string? ProducedAtWorkbenchType => ProducedAtWorkbenchBuilding?.SubType;

    public List<RecipeDescription> CraftRecipes { get; private set; } = [];

    /// <summary>The recipes that make an item: those of its workbench, if it has one.</summary>
    public static List<RecipeDescription> GetRecipesForStack(string stackId, References references)
    {
        var recipes = references.InventoryStacks[stackId].ProducedAtWorkbenchBuilding is WorkbenchBuildingDescription building
            ? references.Workbenches[building.Workbench].Recipes
            : references.Recipes.Values;
        return [.. recipes.Where(recipe => recipe.ResultId == stackId)];
    }

    public void CacheBuildRecipe(References references) => CraftRecipes = GetRecipesForStack(Id, references);
}
