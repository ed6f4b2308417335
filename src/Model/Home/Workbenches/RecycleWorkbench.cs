/*
 * Runs a worn item through the ordinary craft queue and pays out part of its recipe's ingredients.
 * The share is worked out from the item's wear when the job starts and is kept as the job's
 * discount, so that room checks, previews and the payout agree. The methods that pay and refund
 * ingredients do nothing, since the handed-in item in the stash is all that the player has given.
 * On completion that item becomes the reward; TryReplaceItemAward swaps it for the yield if
 * storage has room, and otherwise it stays in its cell for a later update or for
 * TryMoveOutputStackToInventories.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>
/// Breaks a worn item down into a share of its ingredients, for nothing. The item itself goes to the output cell, and turns into
/// its yield when that has somewhere to go.
/// </summary>
[TypeKey<BaseWorkbench>("recycle")]
public sealed class RecycleWorkbench(
    RecycleWorkbenchDescription description, WorkbenchBuildingData data, BuildingModel building, World world)
    : ItemWorkbench(description, data, building, world, Saved(DataOf<RecycleWorkbenchData>(data, description)), RecipesOf(building, world))
{
    public override int CraftQueueLimit => 1;

    public override string AnalyticsSource => "recycling";

    public override string? DialogId => World.Providers.Dialogs.RecycleWorkbenchDialogId;

    /// <summary>
    /// The share of the ingredients that comes back: durability times a modifier, kept between the
    /// two limits. With a modifier of 0.5 and limits of 0.1 and 0.4, a durability of 0.6 gives 0.3,
    /// and 0.1 gives 0.05, raised to 0.1. A missing stack, or one without durability, gives 0. The
    /// lower limit must not exceed the upper, or Math.Clamp throws.
    /// </summary>
    public override float GetDiscount(IInventoryStack? stack)
    {
        var system = References.CraftSystem;
        return stack is DurabilityInventoryStack worn
            ? Math.Clamp(system.RecycleDurabilityDiscountModifier * (float)worn.NormalizedDurability, system.MinRecycleDiscount,
                system.MaxRecycleDiscount)
            : 0;
    }

    public bool CanStartRecycle() => CanQueueInput();

    public bool HasOutputIngredients(IInventoryStack stack) => stack is DurabilityInventoryStack && GetRecipe(stack) is not null;

    public OrderedDictionary<string, int> CalculateIngredients(RecipeDescription recipe, float discount) =>
        recipe.CalculateRecycleIngredients(discount);

    public bool CanFitIngredients(StorageInventories storageInventories, RecipeDescription recipe, CraftQueueItemData item) =>
        Fits(recipe, item, storageInventories.CanAddOutput);

    /// <summary>
    /// A material fits when the free space found for it covers its full amount; a partial fit
    /// counts as none.
    /// </summary>
    public bool CanFitIngredients(IInventories inventories, RecipeDescription recipe, CraftQueueItemData item) =>
        Fits(recipe, item, (material, amount, reservedCells) =>
            inventories.StackAmountFreeSpace(amount, material, reservedCells) >= amount);

    public IInventoryStack[] CreateRewardStacks(CraftQueueItemData item, RecipeDescription recipe) =>
        [.. CalculateIngredients(recipe, item.Discount)
            .SelectMany(part => References.InventoryStacks[part.Key].CreateStacks(World, part.Value))];

    /// <summary>
    /// Shows the yield and not the item that lies in the output cell, because the yield is what the
    /// player will receive.
    /// </summary>
    public override IInventoryStack[] GetAvailableToTakeStacks() =>
        GetItem(GetAvailableToTakeItemIndex()) is { } item ? CreateRewardStacks(item, RecipeOf(item)) : [];

    /// <summary>
    /// A workbench of tier 1 takes items of tiers 1 and 2. The limit has to match the one in
    /// RecipesOf, which picks the recipes by the same rule.
    /// </summary>
    protected override bool Accepts(DurabilityInventoryStack stack) =>
        IsInTier(stack.GetDescription(), Tier + 1) && HasOutputIngredients(stack);

    /// <summary>
    /// No ingredients were paid, so room for the item itself is enough.
    /// </summary>
    protected override bool CanRefund(StorageInventories storageInventories, int itemIdx, int amount) => CanRefundStash(itemIdx);

    /// <summary>
    /// The price is the item, which AddToCraftQueue has already moved to the stash.
    /// </summary>
    protected override void PayRecipe(StorageInventories storageInventories, string recipeId, float discount)
    {
    }

    /// <summary>
    /// RemoveItemFromCraftQueue has already returned the item; a refund here would add ingredients
    /// that were never paid.
    /// </summary>
    protected override void RefundRecipe(StorageInventories storageInventories, RecipeDescription recipe, float discount, int amount)
    {
    }

    /// <summary>The item in the output cell is no gain; its yield is reported when it is handed out.</summary>
    protected override void SendAwardRecipeGained(IInventoryStack rewardedStack, int addedAmount)
    {
    }

    /// <summary>
    /// Relies on the unit being awarded before the item leaves the stash, which is the order that
    /// Complete keeps.
    /// </summary>
    protected override IInventoryStack GetRecipeRewardStack(RecipeDescription recipe, int amount) =>
        StashInventories.GetStack(recipe.ResultId) ?? base.GetRecipeRewardStack(recipe, amount);

    /// <summary>
    /// An empty cell counts as success, as nothing is left to replace. On false the item stays in
    /// its cell, and a later update can try again.
    /// </summary>
    protected override bool TryReplaceItemAward(StorageInventories storageInventories, CraftQueueItemData item)
    {
        if (CellOf(item).IsEmpty())
            return true;
        if (!CanFitIngredients(storageInventories, RecipeOf(item), item))
            return false;

        HandOutYield(item, stack => storageInventories.AddOutput(stack));
        CellOf(item).Remove();
        return true;
    }

    /// <summary>
    /// All or nothing: the whole yield moves or none of it, whatever stack or amount is asked for.
    /// </summary>
    protected override bool TryMoveOutputStackToInventories(
        IInventories inventories, CraftQueueItemData item, IInventoryStack outputStack, bool tryMoveWholeStack)
    {
        if (!CanFitIngredients(inventories, RecipeOf(item), item))
            return false;

        HandOutYield(item, inventories.Add);
        OnOutputTaken(item);
        return true;
    }

    private static (List<InventoryData>, List<InventoryData>) Saved(RecycleWorkbenchData data) =>
        (data.InputInventories, data.StashInventories);

    /// <summary>
    /// Static because it runs for the base constructor's arguments, before the instance can be
    /// used. A recycling recipe names the item to break down as its result.
    /// </summary>
    private static IEnumerable<RecipeDescription> RecipesOf(BuildingModel building, World world) =>
        world.References.Recipes.Values.Where(recipe => recipe.RecipeType == RecipeType.Recycle
            && IsInTier(world.References.InventoryStacks[recipe.ResultId], building.Description.Tier + 1));

    private bool Fits(
        RecipeDescription recipe, CraftQueueItemData item, Func<InventoryStackDescription, int, List<IInventoryCell>, bool> hasRoom)
    {
        // One list serves all the parts, so that two materials don't count on the same free cell.
        List<IInventoryCell> reservedCells = [];
        return CalculateIngredients(recipe, item.Discount)
            .All(part => hasRoom(References.InventoryStacks[part.Key], part.Value, reservedCells));
    }

    /// <summary>
    /// The caller must have checked that the whole yield fits, since the answers of store aren't
    /// looked at.
    /// </summary>
    private void HandOutYield(CraftQueueItemData item, Func<IInventoryStack, bool> store)
    {
        var recipe = RecipeOf(item);
        foreach (var stack in CreateRewardStacks(item, recipe))
        {
            FinishProduct(stack);
            World.Providers.Analytics.SendResourceGained(stack, stack.GetAmount(), AnalyticsSource, recipe.ResultId, null);
            store(stack);
        }
    }
}
