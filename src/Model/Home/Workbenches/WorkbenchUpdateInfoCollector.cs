/*
 * Gathers crafted recipes, gained items and spent ingredients in three lists, merging repeated
 * records into one entry so that each list stays short. The Record methods look for a matching
 * entry first and add a new one when there is none. The lists are never emptied here, so one
 * collector stands for one period.
 */
using Murvel.Model.Items;
using Murvel.Model.Support;

namespace Murvel.Model.Home;

/// <summary>How many items one recipe has made.</summary>
public readonly record struct WorkbenchUpdateInfoRecipeCraft(RecipeDescription Recipe, int Count);

/// <summary>Sums up what workbenches craft and spend during the time away, so that it is reported once.</summary>
public sealed class WorkbenchUpdateInfoCollector
{
    public List<WorkbenchUpdateInfoRecipeCraft> RecipesCrafted { get; } = [];

    /// <summary>One for each kind of item; items that wear are listed one by one.</summary>
    public List<AnalyticsResourcesGainedContext> ResourcesGained { get; } = [];

    public List<AnalyticsResourcesSpendContext> ResourcesSpend { get; } = [];

    public void RecordRecipeCrafted(RecipeDescription recipe, int amount)
    {
        int index = RecipesCrafted.FindIndex(crafted => crafted.Recipe == recipe);
        // The entry is a readonly struct, so the sum is written back as a new entry at the same
        // index: 3 and then 2 gives 5.
        if (index < 0)
            RecipesCrafted.Add(new(recipe, amount));
        else
            RecipesCrafted[index] = new(recipe, RecipesCrafted[index].Count + amount);
    }

    public void RecordUpdateWorkbenchCraftFields(RegularWorkbench workbench, IInventoryStack stack, int count)
    {
        // The durability test comes first, so that such a stack skips the merge and gets an entry
        // of its own.
        if (stack is DurabilityInventoryStack || !TryAddToGained(stack.Id, count))
            ResourcesGained.Add(new AnalyticsResourcesGainedContext().UpdateWorkbenchCraftFields(workbench, stack, count));
    }

    public void RecordUpdateWorkbenchFastCraftFields(RegularWorkbench workbench, InventoryStackDescription stackDescription, int count)
    {
        // No durability test here: counts merge by id, also into an entry that a regular craft has
        // added.
        if (!TryAddToGained(stackDescription.Id, count))
            ResourcesGained.Add(new AnalyticsResourcesGainedContext().UpdateWorkbenchFastCraftFields(workbench, stackDescription, count));
    }

    public void RecordUpdateWorkbenchRecipeIngredientFields(
        AnalyticsResourcesSpendContext context, string ingredientStackId, int ingredientAmount)
    {
        // Resource, source and item must all agree, so the same ingredient spent for another item
        // stays separate.
        var spent =
            ResourcesSpend.Find(each => (each.Resource, each.Source, each.Item) == (ingredientStackId, context.Source, context.Item));
        if (spent is not null)
        {
            spent.UpdateAdditionalCount(ingredientAmount);
            return;
        }

        // The given context serves as a template; a new one goes into the list.
        ResourcesSpend.Add(new AnalyticsResourcesSpendContext().CopyWorkbenchRecipeFields(context)
            .UpdateWorkbenchRecipeIngredientFields(ingredientStackId, ingredientAmount));
    }

    private bool TryAddToGained(string stackId, int count)
    {
        var gained = ResourcesGained.Find(each => each.Resource == stackId);
        gained?.UpdateAdditionalCount(count);
        return gained is not null;
    }
}
