/*
 * Reads one recipe entry of a workbench from its node: the recipe is looked up in the references
 * by "recipe_id", time and power are plain integers.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A recipe at one workbench.</summary>
public sealed class WorkbenchRecipeDescription(RawNode node, References references)
{
    public RecipeDescription Recipe { get; } = references.Recipes[node.GetString("recipe_id")];

    /// <summary>Seconds for one unit.</summary>
    public int CraftTime { get; } = node.GetInt("craft_time");

    public int PowerConsumption { get; } = node.GetInt("power_consumption");
}
