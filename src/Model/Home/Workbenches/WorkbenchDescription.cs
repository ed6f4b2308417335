/*
 * Holds the design of a workbench, read once from its raw node. The constructor derives all recipe
 * collections from one list, and the lookups by recipe id go through Find, so that an unknown or
 * null id gives 0 and not an exception. GetRecipeTime is the overridable time:
 * RepairWorkbenchDescription replaces it to fall back on the tier of the item.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>What a workbench crafts, how long that takes and who has to work at it.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
[TypeKey<WorkbenchDescription>("regular", "electricity_generator")]
public class WorkbenchDescription : TypedDescription
{
    public WorkbenchDescription(string id, RawNode node, References references)
        : base(id, node)
    {
        IdleBehaviour = node.GetBool("idle_behaviour");
        AugmentationSlotsCount = node.GetInt("augmentation_slots_count");
        // The key is optional. Without it the task is null, and ManualCraft is false.
        WorkTask = node.ContainsKey("work_task") ? references.WorkTasks[node.GetString("work_task")] : null;
        DisablePlayerWork = node.GetBool("disable_player_work");
        // Must come before the three collections below, which are built from it.
        WorkbenchRecipes = [.. node.GetNodeList("recipes").Select(entry => new WorkbenchRecipeDescription(entry, references))];
        // Throws if a recipe is listed twice, so each id has one time and one power consumption.
        RecipeIdToWorkbenchRecipe = WorkbenchRecipes.ToDictionary(entry => entry.Recipe.Id);
        Recipes = [.. WorkbenchRecipes.Select(entry => entry.Recipe)];
        RecipeIds = [.. Recipes.Select(recipe => recipe.Id)];
        // RegularWorkbench fills an idle queue with the first recipe id alone: an empty list would
        // break it, and a second recipe would never be made.
        if (IdleBehaviour && Recipes.Count != 1)
            throw new NotSupportedException($"idle_regular support only 1/({Recipes.Count}) recipe");
    }

    /// <summary>It produces its one recipe by itself, for ever.</summary>
    public bool IdleBehaviour { get; }

    public int AugmentationSlotsCount { get; }

    public WorkTaskDescription? WorkTask { get; }

    /// <summary>Its clock runs only while somebody works at it.</summary>
    public bool ManualCraft => WorkTask is not null;

    public bool DisablePlayerWork { get; }

    public IReadOnlyList<WorkbenchRecipeDescription> WorkbenchRecipes { get; }

    public IReadOnlyDictionary<string, WorkbenchRecipeDescription> RecipeIdToWorkbenchRecipe { get; }

    public IReadOnlyList<RecipeDescription> Recipes { get; }

    /// <summary>
    /// In the order of the design, as Recipes is.
    /// </summary>
    public IReadOnlyList<string> RecipeIds { get; }

    /// <summary>Seconds; 0 for a recipe that isn't listed.</summary>
    public int GetCraftTime(string? recipeId) => Find(recipeId)?.CraftTime ?? 0;

    public int GetRecipePowerConsumption(string? recipeId) => Find(recipeId)?.PowerConsumption ?? 0;

    /// <summary>
    /// The world isn't needed for a listed time, but overrides reach the item tiers through it.
    /// </summary>
    public virtual int GetRecipeTime(string? recipeId, World world) => GetCraftTime(recipeId);

    /// <summary>The highest tier among the items that it crafts.</summary>
    public int GetMaxTierCraftRecipe(World world) =>
        Recipes.Select(recipe => world.References.InventoryStacks.TryGetValue(recipe.ResultId, out var item) ? item.Tier : 0).Append(0)
            .Max();

    /// <summary>
    /// The null test comes first because a dictionary throws on a null key.
    /// </summary>
    private WorkbenchRecipeDescription? Find(string? recipeId) =>
        recipeId is null ? null : RecipeIdToWorkbenchRecipe.GetValueOrDefault(recipeId);
}
