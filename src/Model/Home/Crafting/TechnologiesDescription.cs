/*
 * Builds one technology per recipe from items, buildings and pet feeders, then derives the sorted,
 * per-level, per-workbench and idle-production indexes from them. All the work happens in the
 * constructor, and the results are only read afterwards. It relies on the recipes being prepared
 * beforehand: Order drives the sorting, and the cached producing buildings decide which workbench
 * shows a recipe. It also writes back, giving each recipe a link to its technology.
 */
using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Home;

/// <summary>The technologies of all recipes, indexed for the windows, the story pass and the away report.</summary>
public sealed class TechnologiesDescription
{
    private readonly OrderedDictionary<string, TechnologyDescription> _technologies = [];

    public TechnologiesDescription(References references)
    {
        // Has to come first, as everything below reads _technologies.
        CreateTechnologies(references);
        foreach (var technology in _technologies.Values)
            technology.Recipe.CacheTechnology(technology);
        // Works only after the links are cached: a recipe still without a technology is made by no
        // item, building or feeder that was scanned. This is logged and loading goes on.
        foreach (var recipe in references.Recipes.Values.Where(recipe => recipe is { Technology: null, ShowInTechnology: true }))
            GameLog.Error($"Recipe '{recipe.Id}' not found in Technologies dictionary. Check recipes.json");

        // Sorting before grouping keeps the recipe order inside each level.
        var byLevel = _technologies.Values.OrderBy(technology => technology.Recipe.Order)
            .ToLookup(technology => technology.Recipe.RequiredMinBpLevel);
        // The appended 0 lets Max work without any technologies, which gives an empty range. If
        // the highest level is 5, the levels are 1 to 5, and one that unlocks nothing gets an
        // empty group from the lookup.
        var levels = Enumerable.Range(1, byLevel.Select(level => level.Key).Append(0).Max()).ToList();
        SortedTechnologiesForDialog = [.. levels.SelectMany(level => byLevel[level]).Where(each => each.Recipe.ShowInTechnology)];
        TechnologiesForBattlepassByRequireMinPlayerLevel =
            levels.ToDictionary(level => level, level => byLevel[level].Where(each => each.Recipe.ShowInBattlepass).ToList());

        var buildings = references.Buildings.Values.OfType<WorkbenchBuildingDescription>().ToList();
        // These are the types that IsRecipeVisible can accept, so a type added there has to be
        // added here as well or it won't reach the workbench lists.
        var crafted = _technologies.Values
            .Where(each => each.Recipe.CheckType(RecipeType.PetFood, RecipeType.Workbench, RecipeType.Field, RecipeType.Shed)).ToList();
        // Buildings that share a workbench id are the tiers of one workbench and share one list.
        WorkbenchTechnologies = buildings.GroupBy(building => building.Workbench)
            .ToDictionary(tiers => tiers.Key, tiers => ListVisible(crafted, [.. tiers], references));
        // Turns the relation around, from the recipes of each idle workbench to the workbenches of
        // each recipe.
        AfkMinedRecipes = (
            from building in buildings
            let workbench = references.Workbenches[building.Workbench]
            where workbench.IdleBehaviour
            from recipe in workbench.Recipes
            group workbench by recipe).ToDictionary(producers => producers.Key, producers => producers.ToList());
        AfkMinedRecipeIds = AfkMinedRecipes.Keys.Select(recipe => recipe.Id).ToHashSet();
    }

    public IReadOnlyDictionary<string, TechnologyDescription> Technologies => _technologies;

    /// <summary>A technology has the id of its recipe.</summary>
    public IReadOnlyDictionary<string, TechnologyDescription> TechnologyByRecipeId => _technologies;

    public IReadOnlyList<TechnologyDescription> SortedTechnologiesForDialog { get; }

    /// <summary>Has a list for every level up to the highest that unlocks something.</summary>
    public IReadOnlyDictionary<int, List<TechnologyDescription>> TechnologiesForBattlepassByRequireMinPlayerLevel { get; }

    /// <summary>What each workbench shows: its own recipes and those of its next tier.</summary>
    public IReadOnlyDictionary<string, List<TechnologyDescription>> WorkbenchTechnologies { get; }

    /// <summary>The recipes that idle workbenches produce, with those workbenches.</summary>
    public IReadOnlyDictionary<RecipeDescription, List<WorkbenchDescription>> AfkMinedRecipes { get; }

    public IReadOnlySet<string> AfkMinedRecipeIds { get; }

    /// <summary>
    /// Without a recipe or a workbench nothing is visible. The tier limit is applied only on
    /// request, and not to pet food.
    /// </summary>
    public static bool IsRecipeVisible(
        RecipeDescription? recipe, WorkbenchBuildingDescription? workbenchBuilding, References references, bool checkTier)
    {
        if (recipe is null || workbenchBuilding is null)
            return false;
        // Any pet feeder shows all pet food, whatever its tier.
        if (recipe.RecipeType == RecipeType.PetFood)
            return references.Workbenches[workbenchBuilding.Workbench] is PetFeederWorkbenchDescription;
        if (!recipe.CheckType(RecipeType.Workbench, RecipeType.Field, RecipeType.Shed))
            return false;

        // A recipe of these types that no building crafts is an error in the design data, so it
        // stops the loading instead of staying hidden.
        var producer = recipe.ProducedAtWorkbenchBuilding ?? throw new InvalidOperationException(
            $"Fatal: recipe '{recipe.Id}' of type '{recipe.RecipeType}' has no ProducedAtWorkbenchBuilding set.");
        // The subtype comes from the last producer, the tier from the lowest one. A recipe first
        // made at tier 2 shows at a workbench of tier 1, since 2 <= 1 + 1, but not at tier 0.
        return producer.SubType == workbenchBuilding.SubType
            && (!checkTier || recipe.ProducedAtWorkbenchTier <= workbenchBuilding.Tier + 1);
    }

    // Loops, since every pair of a recipe and a workbench is tried at each start.
    private static List<TechnologyDescription> ListVisible(
        List<TechnologyDescription> technologies, WorkbenchBuildingDescription[] buildings, References references)
    {
        List<TechnologyDescription> visible = [];
        foreach (var technology in technologies)
            foreach (var building in buildings)
            {
                if (IsRecipeVisible(technology.Recipe, building, references, checkTier: true))
                    visible.Add(technology);
            }

        return visible;
    }

    /// <summary>
    /// The order of the three passes matters: a later one replaces the entry of the same recipe id.
    /// Feeders come last so that their food carries the feeder's tier rather than the item's.
    /// </summary>
    private void CreateTechnologies(References references)
    {
        foreach (var item in references.InventoryStacks.Values)
        {
            foreach (var recipe in item.CraftRecipes)
                _technologies[recipe.Id] = new(recipe, item);
        }

        foreach (var building in references.Buildings.Values)
        {
            if (building.BuildRecipe is { } recipe)
                _technologies[recipe.Id] = new(recipe, building);
        }

        foreach (var feeder in references.Workbenches.Values.OfType<PetFeederWorkbenchDescription>())
        {
            foreach (var recipe in feeder.Recipes)
                _technologies[recipe.Id] = new(recipe, references.InventoryStacks[recipe.ResultId], references.Buildings[feeder.Id]);
        }
    }
}
