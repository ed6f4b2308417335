/*
 * Keeps the list of technology ids that still carry a "new" mark, working directly on the list it
 * gets from the data object. RecipesModel adds to it when a recipe is learned, and the windows'
 * resets take ids out again. Each change raises OnNewStatusChanged with the id, except the
 * clean-up at construction.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Home;

/// <summary>The technologies that the player has learned but not looked at yet.</summary>
public sealed class TechnologiesModel
{
    private readonly TechnologiesDescription _description;
    private readonly List<string> _new;

    public TechnologiesModel(TechnologiesData data, World world)
    {
        _description = world.References.Technologies;
        _new = data.NewTechnologies;
        Validate();
    }

    public event Action<string>? OnNewStatusChanged;

    public bool IsRecipeNew(string recipeId) => _new.Contains(recipeId);

    public int CountNew() => _new.Count;

    public void MarkRecipeAsNew(string recipeId)
    {
        // Recipes without a technology are skipped, and an id is not added twice.
        if (!_description.TechnologyByRecipeId.ContainsKey(recipeId) || IsRecipeNew(recipeId))
            return;

        _new.Add(recipeId);
        OnNewStatusChanged?.Invoke(recipeId);
    }

    public void ResetNew(string technologyId)
    {
        if (_new.Remove(technologyId))
            OnNewStatusChanged?.Invoke(technologyId);
    }

    public void ClearNotifications()
    {
        // Iterates over a copy, because ResetNew removes from the list and would break the
        // enumeration.
        foreach (string technologyId in _new.ToArray())
            ResetNew(technologyId);
    }

    private void Validate()
    {
        var deprecated = _new.FindAll(id => !_description.Technologies.ContainsKey(id));
        if (_new.RemoveAll(deprecated.Contains) > 0)
            GameLog.Info($"[TechnologiesModel] Remove deprecated data: [{string.Join(' ', deprecated)}]");
    }
}
