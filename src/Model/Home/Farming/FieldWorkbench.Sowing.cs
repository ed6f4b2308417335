/*
 * Plants, uproots and harvests a field's single crop. AddToCraftQueue pays for the seeds and adds
 * the queue entry, RemoveFromCraftQueue takes it out and refunds it, and TryCollectToInventory
 * moves a ripe crop into storage. The room checks and the payout both build on Harvest, so what is
 * tested is what is handed over. Planting and removal both end in AnnounceCropChange, which brings
 * the derived state up to date before it tells listeners.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Home;

/// <content>Planting, uprooting and harvesting.</content>
public sealed partial class FieldWorkbench
{
    private const string AnalyticsSource = "field_workbench";
    private const string AnalyticsSubSource = "workbench";

    /// <summary>
    /// The recipe makes no difference: a field refuses while it holds any crop, growing or ripe.
    /// </summary>
    public override bool CanAddToQueue(string recipeId) => !HasItem;

    public int GetFieldSimultaneousCap(string? recipeId) => Description.GetFieldSimultaneousCap(recipeId);

    /// <summary>As many units as the storage can pay for and the field holds.</summary>
    public int GetMaxAmountToAdd(StorageInventories storageInventories, string recipeId) =>
        References.Recipes[recipeId].Ingredients
            .Select(seed => storageInventories.StackAmount(seed.Key) / Math.Max(seed.Value, 1))
            .Append(GetFieldSimultaneousCap(recipeId))
            .Min();

    /// <summary>Plants as many units as it can.</summary>
    public override void AddToCraftQueue(StorageInventories storageInventories, string recipeId, float discount = 0)
    {
        // Keeps the queue at one crop for callers that skipped CanAddToQueue; a second entry would
        // be ignored by GrowingItem, which reads only the first.
        if (HasItem)
            return;

        var recipe = References.Recipes[recipeId];
        if (recipe.ShouldBeStashed)
        {
            // A field has no stash, and what is planted for free could be uprooted for a refund.
            GameLog.Error("Error using limited type items in field workbench");
            return;
        }

        // The scarcest ingredient or the cap decides: 17 seeds at 3 a unit with a cap of 8 give 17
        // / 3 = 5 units. The discount doesn't raise the amount, as the count uses full prices.
        int amount = GetMaxAmountToAdd(storageInventories, recipeId);
        recipe.PayMultiple(storageInventories, false, amount, World, AnalyticsSource, AnalyticsSubSource, discount);
        // The discount is kept with the crop so that a refund and TryReseed can use the same one.
        _data.CraftQueue.Add(new CraftQueueItemData { RecipeId = recipeId, Amount = amount, Discount = discount });
        AnnounceCropChange();
    }

    /// <summary>
    /// The non-refundable case is tested first, so it is reported even if room is lacking too. An
    /// empty field has neither crop nor recipe and falls through to Ok.
    /// </summary>
    public RemoveFromQueueCheckResult CheckRemoveFromCraftQueue(StorageInventories storageInventories) => (GrowingItem, Recipe) switch
    {
        (_, { NonRefundable: true }) => RemoveFromQueueCheckResult.NonRefundableRecipe,
        ({ } crop, { } recipe) when !recipe.CheckRecipeRefundMultiple(storageInventories, crop.Amount, crop.Discount) =>
            RemoveFromQueueCheckResult.NoFreeSpace,
        _ => RemoveFromQueueCheckResult.Ok,
    };

    /// <summary>Uproots the crop and gives its seeds back. The caller has checked.</summary>
    public void RemoveFromCraftQueue(StorageInventories storageInventories)
    {
        if ((GrowingItem, Recipe) is not ({ } crop, { } recipe))
            return;

        // The local crop still holds the amount and discount once its entry is gone. StatusChanged
        // is raised in here, before the seeds are refunded.
        RemoveCrop();
        recipe.RefundMultiple(
            storageInventories, false, crop.Amount, new AnalyticsRefundContext(AnalyticsSource, "refund"), World, crop.Discount);
    }

    /// <summary>Some amount of the result, and the seeds for as many units.</summary>
    public List<IInventoryStack> GetAwardStacks(RecipeDescription recipe, int amount) =>
        [.. Harvest(recipe, amount).SelectMany(part => part.Item.CreateStacks(World, part.Amount))];

    /// <summary>
    /// Ok needs room for the whole harvest in workbench outputs and warehouses alone. The other
    /// values combine whether a barn exists with whether the refund space would do instead: a full
    /// barn with enough refund space gives NoBarnSpace, and TryCollectToInventory, which tests that
    /// refund space, can still succeed.
    /// </summary>
    public FieldTakeResultStatus CanTakeResult(LocationModel location)
    {
        if ((GrowingItem, Recipe) is not ({ IsWaitingForFreeSpace: true, Amount: > 0 } crop, { } recipe))
            return FieldTakeResultStatus.None;

        var storage = location.Builder.StorageInventories;
        var harvest = Harvest(recipe, crop.Amount * recipe.ResultAmount);
        // The first part is the crop's result: Harvest puts it in front, and GroupBy keeps the
        // order in which keys first appear.
        bool hasBarn = location.Buildings.HasStorageFor(harvest[0].Item);
        if (hasBarn && Fits(harvest, RoomInBarns))
            return FieldTakeResultStatus.Ok;

        return (hasBarn, Fits(harvest, storage.StackAmountRefundSpace)) switch
        {
            (true, true) => FieldTakeResultStatus.NoBarnSpace,
            (true, false) => FieldTakeResultStatus.NoBarnSpaceNoInventorySpace,
            (false, true) => FieldTakeResultStatus.BarnNotBuilt,
            (false, false) => FieldTakeResultStatus.BarnNotBuiltNoInventorySpace,
        };

        int RoomInBarns(InventoryStackDescription item, int amount, List<IInventoryCell> reservedCells) =>
            storage.StackAmountFreeSpace(item, ContainerType.WorkbenchOutput | ContainerType.Warehouse, amount, reservedCells);
    }

    /// <summary>Harvests a ripe crop: all of it, or nothing when it doesn't fit.</summary>
    public bool TryCollectToInventory(StorageInventories storageInventories)
    {
        if ((GrowingItem, Recipe) is not ({ IsWaitingForFreeSpace: true } crop, { } recipe))
            return false;

        int amount = crop.Amount * recipe.ResultAmount;
        // Room for everything is tested before anything is added, so a refusal leaves field and
        // storage as they were.
        if (!Fits(Harvest(recipe, amount), storageInventories.StackAmountRefundSpace))
            return false;

        foreach (var stack in GetAwardStacks(recipe, amount))
        {
            World.Providers.Analytics.SendResourceGained(stack, stack.GetAmount(), AnalyticsSource, AnalyticsSubSource, null);
            if (!storageInventories.AddRefund(stack, false))
                LogLostOutput(stack);
        }

        // SetSkipContext leaves a coin id on a crop that was finished for a price, and such a crop
        // isn't taken off the deposit. A skip without a price leaves null and counts like a grown
        // crop.
        if (string.IsNullOrEmpty(crop.SkipCoinId))
            SpendDeposit(amount);
        RemoveCrop();
        return true;
    }

    /// <summary>Harvests, and plants the same again.</summary>
    public bool TryReseed(StorageInventories storageInventories)
    {
        // Crop and recipe are captured before the harvest runs, because a successful one empties
        // the queue and GrowingItem and Recipe turn null.
        if ((GrowingItem, Recipe) is not ({ } crop, { } recipe) || !TryCollectToInventory(storageInventories))
            return false;

        AddToCraftQueue(storageInventories, recipe.Id, crop.Discount);
        return true;
    }

    /// <summary>
    /// There is no floor: a deposit of 5 less a harvest of 12 is -7, until RefillDeposit raises it.
    /// </summary>
    public void SpendDeposit(int amount) => _data.Deposit -= amount;

    private static bool Fits(
        List<(InventoryStackDescription Item, int Amount)> harvest, Func<InventoryStackDescription, int, List<IInventoryCell>, int> room)
    {
        // One list serves all items of a check, so that the room function can carry claimed cells
        // from one item to the next.
        List<IInventoryCell> reservedCells = [];
        return harvest.TrueForAll(part => room(part.Item, part.Amount, reservedCells) >= part.Amount);
    }

    /// <summary>One total for each item: asked stack by stack, the storage would offer the same room again and again.</summary>
    private List<(InventoryStackDescription Item, int Amount)> Harvest(RecipeDescription recipe, int amount) =>
    [
        .. recipe.Ingredients.Prepend(new(recipe.ResultId, 1)).GroupBy(part => part.Key, part => part.Value * amount)
            .Select(part => (References.InventoryStacks[part.Key], part.Sum())),
    ];

    private void RemoveCrop()
    {
        // Throws on an empty queue, so callers match GrowingItem first.
        _data.CraftQueue.RemoveAt(0);
        AnnounceCropChange();
    }

    private void AnnounceCropChange()
    {
        // Goes before the status, which depends on growing progress, and that in turn reads
        // StopReason.
        UpdateStopReason();
        UpdateFieldWorkbenchStatus();
        CallCraftQueueChanged();
        CallChanged();
    }
}
