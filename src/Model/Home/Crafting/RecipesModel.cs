/*
 * Decides which recipes the player has learned, can learn or can craft, on top of a dictionary of
 * saved entries keyed by recipe id. A recipe has an entry only once a part was added or it was
 * learned, so lookups go through Find and treat a missing entry as no progress. Parts arrive
 * through AddBlueprintPart, which passes on to LearnRecipe when nothing else is missing. Learning
 * also marks the recipe as new in the player's TechnologiesModel.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Home;

/// <summary>The recipes that the player knows, and the blueprint parts collected for the others.</summary>
public sealed class RecipesModel
{
    private readonly Dictionary<string, RecipeData> _data;
    private readonly World _world;

    public RecipesModel(Dictionary<string, RecipeData> data, World world)
    {
        _data = data;
        _world = world;
        // Drops entries whose recipe no longer exists. The ids are copied first because the loop
        // removes from the dictionary it reads, and _world must be set already since Recipes goes
        // through it.
        foreach (string recipeId in data.Keys.Where(id => !Recipes.TryGetValue(id, out _)).ToArray())
            data.Remove(recipeId);
    }

    public event Action? OnChange;

    public event Action<string>? OnLearned;

    private Descriptions<RecipeDescription> Recipes => _world.References.Recipes;

    /// <summary>
    /// A recipe that requires no parts counts as learned without any entry.
    /// </summary>
    public bool IsRecipeLearned(RecipeDescription recipe) => recipe.RequiredBlueprintParts == 0 || Find(recipe.Id) is { IsLearned: true };

    public bool NeedBattlepassLevel(RecipeDescription recipe) => _world.Player.BattlepassLevel < recipe.RequiredMinBpLevel;

    public bool NeedLearnPreviousRecipe(RecipeDescription recipe) => recipe.PrevRecipe is { } previous && !IsRecipeLearned(previous);

    /// <summary>Ingredients and the workbench are not looked at.</summary>
    public bool CanCraft(RecipeDescription recipe) => IsRecipeLearned(recipe) && !NeedBattlepassLevel(recipe);

    public bool NeedBlueprintParts(RecipeDescription recipe) =>
        !IsRecipeLearned(recipe) && GetBlueprintParts(recipe.Id) < recipe.RequiredBlueprintParts;

    /// <summary>
    /// Parts alone don't suffice: the previous recipe in the chain must be learned too.
    /// </summary>
    public bool CanLearn(RecipeDescription recipe) =>
        !IsRecipeLearned(recipe) && !NeedLearnPreviousRecipe(recipe) && !NeedBlueprintParts(recipe);

    public bool CanRollBlueprint(RecipeDescription recipe) => !IsRecipeLearned(recipe);

    public int GetBlueprintParts(string recipeId) => Find(recipeId)?.BlueprintParts ?? 0;

    /// <summary>Every recipe has the one level 1; -1 says that there is no such recipe.</summary>
    public int GetRecipeLevel(string recipeId) => Recipes.TryGetValue(recipeId, out _) ? 1 : -1;

    public bool IsRecipeChanged(string recipeId) => Find(recipeId) is { Changed: true };

    public int CountChanged() => _data.Values.Count(recipe => recipe.Changed);

    public void AddBlueprintPart(RecipeDescription recipe)
    {
        if (IsRecipeLearned(recipe))
            return;

        var data = _data.GetOrCreate(recipe.Id);
        // Capped at the requirement. With 3 parts required and the previous recipe unlearned, the
        // count stays at 3 until LearnRecipesIfPossible finds the way free.
        data.BlueprintParts = Math.Min(data.BlueprintParts + 1, recipe.RequiredBlueprintParts);
        data.Changed = true;
        if (CanLearn(recipe))
            LearnRecipe(recipe);
        OnChange?.Invoke();
    }

    /// <summary>
    /// Checks no conditions itself; callers test CanLearn first where it matters. The data is
    /// complete before the events fire, so listeners read the new state.
    /// </summary>
    public void LearnRecipe(RecipeDescription recipe)
    {
        var data = _data.GetOrCreate(recipe.Id);
        data.BlueprintParts = 0;
        data.Changed = true;
        data.IsLearned = true;
        _world.Player.TechnologiesModel.MarkRecipeAsNew(recipe.Id);
        OnLearned?.Invoke(recipe.Id);
        OnChange?.Invoke();
    }

    public void LearnRecipesIfPossible()
    {
        // CanLearn is evaluated as the loop advances, so a recipe learned here can unlock its
        // successor later in the same pass.
        foreach (var recipe in Recipes.Values.Where(CanLearn))
            LearnRecipe(recipe);
    }

    public void ResetChanged(string recipeId)
    {
        if (Find(recipeId) is not { Changed: true } data)
            return;

        data.Changed = false;
        OnChange?.Invoke();
    }

    private RecipeData? Find(string recipeId) => _data.GetValueOrDefault(recipeId);
}
