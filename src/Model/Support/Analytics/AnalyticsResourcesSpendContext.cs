/*
 * Describes a resources_spend event for one ingredient of a workbench recipe. The recipe part
 * (Item, Source, SubSource, Via) and the ingredient part (Resource and the count) are set by
 * separate updates, in either order, and CollectAfFields needs both for a complete event. As each
 * context holds a single resource, a recipe with several ingredients takes several contexts, which
 * can share the recipe part through CopyWorkbenchRecipeFields.
 */
using Murvel.Model.Home;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Support;

/// <summary>The fields of an event that tells of something spent. Reports of the same resource can be added up in one.</summary>
public sealed class AnalyticsResourcesSpendContext
{
    private int _count;

    public string EventName => "resources_spend";

    public string? Resource { get; private set; }

    /// <summary>What it was spent on.</summary>
    public string? Item { get; private set; }

    public string Count => _count.ToStringLookup();

    public string? Source { get; private set; }

    public string? SubSource { get; private set; }

    public string? Via { get; private set; }

    public AnalyticsResourcesSpendContext UpdateWorkbenchRecipeFields(RegularWorkbench workbench, RecipeDescription recipe)
    {
        (Item, Source, SubSource, Via) = (recipe.ResultId, workbench.AnalyticsSource, workbench.AnalyticsSubSource, string.Empty);
        return this;
    }

    /// <summary>
    /// Sets the count instead of adding to it, so it belongs before UpdateAdditionalCount: 4 and
    /// then 4 more gives "8", while the reverse order leaves 4.
    /// </summary>
    public AnalyticsResourcesSpendContext UpdateWorkbenchRecipeIngredientFields(string ingredientStackId, int ingredientAmount)
    {
        (Resource, _count) = (ingredientStackId, ingredientAmount);
        return this;
    }

    /// <summary>
    /// Resource and count stay as they are, so the copy can't mix up the ingredients of the two
    /// contexts.
    /// </summary>
    public AnalyticsResourcesSpendContext CopyWorkbenchRecipeFields(AnalyticsResourcesSpendContext other)
    {
        (Item, Source, SubSource, Via) = (other.Item, other.Source, other.SubSource, other.Via);
        return this;
    }

    public AnalyticsResourcesSpendContext UpdateAdditionalCount(int count)
    {
        _count += count;
        return this;
    }

    public Dictionary<string, string> CollectAfFields(Dictionary<string, string> data)
    {
        data.AddField("resource", Resource);
        data.AddField("item", Item);
        data.AddField("count", Count);
        data.AddField("source", Source);
        data.AddField("sub_source", SubSource);
        data.AddField("via", Via);
        return data;
    }
}
