/*
 * Takes a worn item from the input cell and gives it back restored. CanStartRepair is the gate: it
 * checks the tier, the queue and then whether the storage can pay the discounted recipe. When the
 * unit finishes, the inherited award code calls GetRecipeRewardStack, which builds the result from
 * the item kept in the stash instead of making a new one.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>Restores a worn item for a share of its recipe. Each repair costs the item some of its durability for good.</summary>
[TypeKey<BaseWorkbench>("repair")]
public sealed class RepairWorkbench(RepairWorkbenchDescription description, WorkbenchBuildingData data, BuildingModel building, World world)
    : ItemWorkbench(description, data, building, world, Saved(DataOf<RepairWorkbenchData>(data, description)), description.Recipes)
{
    /// <summary>
    /// Hides the inherited property to give the repair settings their own type; it is the same
    /// object that the base receives.
    /// </summary>
    public new RepairWorkbenchDescription Description { get; } = description;

    /// <summary>
    /// Also the ceiling for ProductionSlotsCount, however many slots the augmentations add.
    /// </summary>
    public override int CraftQueueLimit => 5;

    public override string AnalyticsSource => "repair";

    public override string? DialogId => World.Providers.Dialogs.RepairWorkbenchDialogId;

    public int RepairableItemTier => Tier + 1;

    /// <summary>The lasting loss of one repair, in percent.</summary>
    public int DurabilityDegradation => (int)MathF.Round(Description.DurabilityDegradationPercent * 100);

    public override float GetDiscount(IInventoryStack? stack) =>
        stack is DurabilityInventoryStack worn
            ? Math.Clamp((float)(1 - worn.NormalizedDurability) * References.CraftSystem.RepairDurabilityDiscountModifier, 0, 1)
            : 0;

    /// <param name="requiredTier">The tier of an item that is beyond this workbench; else 0.</param>
    public bool AllowByRequiredWorkbenchTier(out int requiredTier)
    {
        // An empty input cell gives false with a tier of 0, while a refused item of tier 5 gives
        // false with 5.
        var item = InputCell.Stack?.GetDescription();
        bool allowed = item is not null && IsInTier(item, RepairableItemTier);
        requiredTier = allowed ? 0 : item?.Tier ?? 0;
        return allowed;
    }

    /// <summary>
    /// The tier is tested first, so requiredTier is set whichever test fails later. Without a
    /// recipe the last comparison is with null, and the answer is false.
    /// </summary>
    public bool CanStartRepair(StorageInventories storageInventories, out int requiredTier) =>
        AllowByRequiredWorkbenchTier(out requiredTier)
        && CanQueueInput()
        && GetRecipeForInput()?.CheckRecipe(storageInventories, GetDiscountForInput()) == true;

    public bool IsRecipeLoseDurability() => GetRecipeForInput() is { } recipe && !References.InventoryStacks[recipe.ResultId].IsBackpack;

    /// <summary>
    /// The recipe is looked up by the item's own id, so an item without a recipe of that id can't
    /// be repaired.
    /// </summary>
    protected override bool Accepts(DurabilityInventoryStack stack) =>
        stack.NormalizedDurability < 1 && References.Recipes.ContainsKey(stack.Id);

    protected override IInventoryStack GetRecipeRewardStack(RecipeDescription recipe, int amount)
    {
        // Works on a clone, so the stashed item keeps its wear. A repaired item skips
        // FinishProduct and so gets no new level or fluctuations.
        if (StashInventories.GetStack(recipe.ResultId)?.Clone() is not DurabilityInventoryStack repaired)
            return base.GetRecipeRewardStack(recipe, amount);

        repaired.ChangeDurability(repaired.MaxDurability);
        // Backpacks are spared the lasting loss; IsRecipeLoseDurability tells the same rule and
        // must change with it.
        if (!repaired.GetDescription().IsBackpack)
            repaired.Corrupt(Description.DurabilityDegradationPercent);
        return repaired;
    }

    /// <summary>
    /// Static because it runs among the arguments of the base constructor, before the instance can
    /// be used.
    /// </summary>
    private static (List<InventoryData>, List<InventoryData>) Saved(RepairWorkbenchData data) =>
        (data.InputInventories, data.StashInventories);
}
