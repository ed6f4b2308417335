/*
 * Holds the limits of a field, read or worked out once from its recipes. FieldWorkbench caps
 * planting with FieldSimultaneousCap, and times and sizes the refill of its deposit with
 * MinCraftTime and MaxResultAmount.
 */
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>The crops of a field, and how many units of each it holds.</summary>
[TypeKey<WorkbenchDescription>("field")]
public sealed class FieldWorkbenchDescription : WorkbenchDescription
{
    public FieldWorkbenchDescription(string id, RawNode node, References references)
        : base(id, node, references)
    {
        FieldSimultaneousCap = node.GetNodeList("recipes")
            .ToDictionary(entry => entry.GetString("recipe_id"), entry => entry.GetInt("field_simultaneous_cap"));
        // The appended value keeps Min from throwing when there are no recipes.
        MinCraftTime = WorkbenchRecipes.Select(entry => entry.CraftTime).Append(int.MaxValue).Min();
        // Reads FieldSimultaneousCap, which must be filled by now. A cap of 8 units at 3 each
        // makes 24.
        MaxResultAmount = RecipeIds.Select(recipeId => GetMaxResultAmount(references, recipeId)).Append(0).Max();
        WorkbenchSkipPrice = references.WorkbenchSystem.GetWorkbenchSkipPrice(0);
    }

    public IReadOnlyDictionary<string, int> FieldSimultaneousCap { get; }

    /// <summary>Seconds that the fastest crop takes.</summary>
    public int MinCraftTime { get; }

    /// <summary>The largest harvest.</summary>
    public int MaxResultAmount { get; }

    public DonutTimeCoinDefinitionDescription WorkbenchSkipPrice { get; }

    /// <summary>
    /// Null or an unlisted recipe gives 0, whereas GetMaxResultAmount throws for an unlisted one.
    /// </summary>
    public int GetFieldSimultaneousCap(string? recipeId) => recipeId is null ? 0 : FieldSimultaneousCap.GetValueOrDefault(recipeId);

    public int GetMaxResultAmount(References references, string recipeId) =>
        FieldSimultaneousCap[recipeId] * references.Recipes[recipeId].ResultAmount;
}
