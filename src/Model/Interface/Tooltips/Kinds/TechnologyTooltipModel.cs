/*
 * Pairs a technology with the common tooltip of its recipe.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Model.Interface;

/// <summary>A technology, with the range of stats of what it makes.</summary>
public sealed class TechnologyTooltipModel(TechnologyDescription description, World world) : ITooltipModel
{
    public string Type => "technology";

    public TechnologyDescription Description { get; } = description;

    /// <summary>
    /// Built once, with the recipe level at construction, so a later level needs a new model. It
    /// shows ranges and makes no comparison with worn equipment.
    /// </summary>
    public TooltipModel CommonTooltipModel { get; } = TooltipModel.BuildFromRecipe(
        description.Recipe, world.Player.Recipes.GetRecipeLevel(description.Recipe.Id), workbench: null, world,
        showStatsRange: true, compareWithEquip: false);
}
