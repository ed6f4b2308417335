using System.Globalization;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>Seconds that repairing or recycling an item takes, by its tier.</summary>
public sealed class RepairTimeDescription(string id, RawNode node) : Description(id)
{
    private readonly Dictionary<int, int> _times =
        node.Keys.ToDictionary(tier => int.Parse(tier, CultureInfo.InvariantCulture), tier => node.GetInt(tier));

    public int GetCraftTime(int itemTier) => _times[itemTier];

    /// <summary>The time that a workbench lists for a recipe, else that of the tier of its result.</summary>
    internal int GetRecipeTime(WorkbenchDescription workbench, string? recipeId, References references)
    {
        int listed = workbench.GetCraftTime(recipeId);
        return listed != 0 || string.IsNullOrEmpty(recipeId)
            ? listed
            : GetCraftTime(references.InventoryStacks[references.Recipes[recipeId].ResultId].Tier);
    }
}
