/*
 * Takes units into the craft queue and out of it, and moves their price accordingly. A new unit is
 * paid first, and then either raises the last entry, if that has the same recipe and room, or
 * opens an entry with its own output cell. Cancelling takes units off, may merge neighbours, and
 * returns the price at the end, from the stash where there is one. In a repeating queue a spent
 * first entry is kept so that UpdateAutoRepeat can refill it. An idle workbench differs: its first
 * entry is permanent, and its amount follows the room in its cell.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Support;
using Murvel.Shared.Data;

namespace Murvel.Model.Home;

/// <content>Queueing, repeating and cancelling. A unit is paid when it is queued.</content>
public partial class RegularWorkbench
{
    /// <summary>
    /// Created at the first automatic repeat and reused, with its fields updated for each payment.
    /// </summary>
    private AnalyticsResourcesSpendContext? _spendContext;

    /// <summary>
    /// Even a queue at its limit takes another unit if the last entry can grow. An idle workbench
    /// takes none.
    /// </summary>
    public override bool CanAddToQueue(string recipeId) => !IsIdle && (CanAddToLastItemInQueue(recipeId) || _queue.Count < CraftQueueLimit);

    /// <summary>
    /// The vacancy must hold a whole result: with 5 items per unit, room for 4 isn't enough. An
    /// empty queue gives false.
    /// </summary>
    public bool CanAddToLastItemInQueue(string recipeId) =>
        _queue is [.., var last] && last.RecipeId == recipeId && GetVacantStackAmount(_queue.Count - 1) >= RecipeOf(last).ResultAmount;

    /// <summary>Takes nothing when the queue has no room.</summary>
    public override void AddToCraftQueue(StorageInventories storageInventories, string recipeId, float discount = 0)
    {
        // Checked before the payment, because nothing below gives the price back.
        if (!CanAddToQueue(recipeId))
            return;

        PayRecipe(storageInventories, recipeId, discount);
        AddToCraftQueueAfterPay(recipeId, discount);
    }

    /// <summary>
    /// The caller must have paid for the unit.
    /// </summary>
    public void AddToCraftQueueAfterPay(string recipeId, float discount)
    {
        if (CanAddToLastItemInQueue(recipeId))
        {
            _queue[^1].Amount++;
            // The entry has a unit to make again; left waiting with no progress, it would be
            // passed over by TryUpdateItem.
            _queue[^1].IsWaitingForFreeSpace = false;
        }
        else if (GetVacantOutputCellIndex() is var cell and >= 0)
        {
            _queue.Add(new CraftQueueItemData { RecipeId = recipeId, Amount = 1, Discount = discount, OutputCellIndex = cell });
        }
        else
        {
            return;
        }

        AnnounceQueueChange();
    }

    public override bool IsAutoRepeatQueue() => AutoRepeat && CanAutoRepeatFirstRecipe();

    /// <summary>
    /// For a working queue the first entry's recipe decides; an empty one can't repeat.
    /// </summary>
    public bool CanAutoRepeatFirstRecipe() => IsIdle || (_queue is [var first, ..] && RecipeOf(first).CanAutoRepeat);

    public override void PingAutoRepeat(StorageInventories storageInventories) => UpdateAutoRepeat(storageInventories);

    public void SetAutoRepeat(bool enabled)
    {
        if (enabled == AutoRepeat)
            return;

        // Set before the cleanup, which spares a spent first entry for as long as the queue
        // repeats.
        _data.AutoRepeat = enabled;
        if (!enabled)
        {
            TryCleanupEmptyCells();
            CallCraftQueueChanged();
        }

        CallAutoRepeatChanged();
    }

    public virtual RemoveFromQueueCheckResult CheckRemoveFromCraftQueue(StorageInventories storageInventories, int itemIdx) =>
        CheckRemoveFromCraftQueueMultiple(storageInventories, itemIdx, 1);

    /// <summary>
    /// The index must be valid. Whether the recipe may be refunded at all is settled before any
    /// room is looked for.
    /// </summary>
    public RemoveFromQueueCheckResult CheckRemoveFromCraftQueueMultiple(StorageInventories storageInventories, int itemIdx, int amount)
    {
        var item = _queue[itemIdx];
        if (IsIdle || RecipeOf(item).NonRefundable)
            return RemoveFromQueueCheckResult.NonRefundableRecipe;
        return CanRefund(storageInventories, itemIdx, amount) ? RemoveFromQueueCheckResult.Ok : RemoveFromQueueCheckResult.NoFreeSpace;
    }

    /// <summary>Cancels one unit of an entry, or all of them, and gives back what was paid. The caller has checked.</summary>
    public void RemoveFromCraftQueue(StorageInventories storageInventories, int itemIdx, bool wholeStack)
    {
        if (IsIdle || GetItem(itemIdx) is not { } item)
            return;

        if (_queue.Count < 2)
        {
            // Otherwise the repeat could refill the very entry that is being cancelled.
            SetAutoRepeat(false);
        }
        else if (itemIdx > 0)
        {
            TryCleanupEmptyCells();
            CallCraftQueueChanged();
            CallChanged();
        }

        // Cleaning up may have moved the entry, or removed it.
        itemIdx = _queue.IndexOf(item);
        // In a repeating queue with other entries, the first one can't be cancelled while the
        // workbench isn't producing.
        if (itemIdx < 0 || (itemIdx == 0 && IsAutoRepeatQueue() && !IsProducing()))
            return;

        // A spent entry gives 0 here, so nothing is refunded for it.
        int amount = wholeStack ? item.Amount : Math.Min(item.Amount, 1);
        RemoveItemFromCraftQueue(itemIdx, isRefund: true, amount);
        // If the entry has gone, the index now points to the one that moved up, which may match
        // the entry before it.
        TryMergeCraftQueue(itemIdx);
        UpdateAutoRepeat(storageInventories);
        if (_queue.Count == 0)
            UpdateStopReason();
        CallCraftQueueChanged();
        CallChanged();
        // Comes after the refill, which therefore can't spend the returned ingredients. The item
        // still supplies the recipe and discount, though it may have left the queue.
        RefundRecipe(storageInventories, RecipeOf(item), item.Discount, amount);
    }

    /// <summary>Whether an item that was handed in for an entry has somewhere to go back to.</summary>
    public virtual bool CanRefundStash(int index) => true;

    protected virtual bool CanRefund(StorageInventories storageInventories, int itemIdx, int amount) =>
        RecipeOf(_queue[itemIdx]).CheckRecipeRefundMultiple(storageInventories, amount, _queue[itemIdx].Discount);

    /// <summary>
    /// A recipe that should be stashed keeps the paid items with the queue, so that RefundRecipe
    /// can return the same ones.
    /// </summary>
    protected virtual void PayRecipe(StorageInventories storageInventories, string recipeId, float discount)
    {
        var recipe = References.Recipes[recipeId];
        if (recipe.ShouldBeStashed)
            recipe.PayToStash(storageInventories, AddStash(recipe), discount, World, AnalyticsSource, AnalyticsSubSource);
        else
            recipe.Pay(storageInventories, false, World, discount, AnalyticsSource, AnalyticsSubSource);
    }

    /// <summary>Units that have a stash give back its very items; the others are refunded with new ones.</summary>
    protected virtual void RefundRecipe(StorageInventories storageInventories, RecipeDescription recipe, float discount, int amount)
    {
        // Each stash found covers one unit. Cancelling 3 units with 2 stashes returns both and
        // leaves an amount of 1 for the refund below. The amount is tested first, so no stash is
        // taken beyond the units cancelled.
        for (; amount > 0 && TakeStash(recipe) is { } stash; amount--)
        {
            foreach (var stack in new Inventories(stash.Inventories, World).GetAllStacks())
                storageInventories.AddRefund(stack, false);
        }

        recipe.RefundMultiple(storageInventories, false, amount, new AnalyticsRefundContext(AnalyticsSource, "refund"), World, discount);
    }

    /// <summary>Takes units off an entry, because they were crafted or cancelled.</summary>
    protected virtual void RemoveItemFromCraftQueue(int index, bool isRefund, int amount)
    {
        var item = _queue[index];
        // An idle entry ignores the given amount, since its amount depends on its cell.
        if (IsIdle)
            UpdateQueueItemAmount();
        else
            item.Amount = Math.Max(item.Amount - amount, 0);
        if (item.Amount > 0)
            return;

        // No units are left, so the entry must not carry progress over to a later refill.
        item.Progress = 0;
        item.IsProducing = false;
        item.IsWaitingForFreeSpace = CheckCraftItemIsWaitingForFreeSpace(item);
        TryCleanupEmptyCells();
    }

    /// <summary>
    /// Drops the entries that have neither units nor results. The first entry of a repeating queue stays, to be refilled.
    /// </summary>
    private void TryCleanupEmptyCells()
    {
        if (IsIdle)
        {
            UpdateQueueItemAmount();
            return;
        }

        int first = IsAutoRepeatQueue() ? 1 : 0;
        // Runs backwards, so that a removal doesn't shift the entries still to be looked at.
        for (int i = _queue.Count - 1; i >= first; i--)
        {
            if (_queue[i].Amount < 1 && CellOf(_queue[i]).IsEmpty())
                _queue.RemoveAt(i);
        }
    }

    /// <summary>An idle workbench has a unit to make as long as its cell has room.</summary>
    private void UpdateQueueItemAmount()
    {
        // With a maximum of 20, a cell holding 19 gives an amount of 1, and one holding 20 gives
        // 0.
        if (IsIdle)
            _queue[0].Amount = AmountIn(_queue[0]) < ResultOf(_queue[0]).MaxAmount ? 1 : 0;
    }

    /// <summary>Joins an entry to the one before, when a cancellation has brought two of one recipe together.</summary>
    private void TryMergeCraftQueue(int itemIndex)
    {
        // Entries in production slots stay separate: with two slots, the entry at index 2 is the
        // first that can be merged. The lower bound of 1 guarantees that there is an entry before
        // it.
        if (itemIndex < Math.Max(ProductionSlotsCount, 1) || GetItem(itemIndex) is not { Amount: > 0 } item)
            return;

        var previous = _queue[itemIndex - 1];
        // The cell before must have room for the whole entry, with the results that it already
        // holds.
        if (previous.RecipeId != item.RecipeId || GetVacantStackAmount(itemIndex - 1) < GetTotalAmount(itemIndex, AmountIn(item)))
            return;

        if (CellOf(item).Stack is { } results)
        {
            // The results move before the entry is dropped, as its cell is reached through it.
            PutIntoCell(CellOf(previous), results);
            CellOf(item).Remove();
        }

        previous.Amount += item.Amount;
        _queue.RemoveAt(itemIndex);
    }

    private void UpdateAutoRepeat(StorageInventories storageInventories)
    {
        // A refill comes only once the first entry has run out, one unit at a time.
        if (!IsAutoRepeatQueue() || _queue is not [{ Amount: < 1 } first, ..])
            return;

        var recipe = RecipeOf(first);
        // The ingredients must be there, and without electricity the recipe must draw no power.
        // The last check comes before the payment, so that a unit without a place isn't paid for.
        if (recipe.CheckRecipeAutoRepeat(storageInventories, first.Discount)
            && (!_electricityUnavailable || GetCurrentRecipePowerConsumption() < 1)
            && CanAddToLastItemInQueue(recipe.Id))
        {
            PayRecipeAutoRepeat(storageInventories, recipe, first.Discount);
            AddToCraftQueueAfterPay(recipe.Id, first.Discount);
        }
    }

    /// <summary>
    /// Makes the same choice between stash and plain payment as PayRecipe, so that a repeated unit
    /// is refunded in the same way as one queued by hand.
    /// </summary>
    private void PayRecipeAutoRepeat(StorageInventories storageInventories, RecipeDescription recipe, float discount)
    {
        var context = (_spendContext ??= new()).UpdateWorkbenchRecipeFields(this, recipe);
        if (recipe.ShouldBeStashed)
            recipe.PayAutoRepeatToStash(storageInventories, AddStash(recipe), discount, World, context, _collector);
        else
            recipe.PayAutoRepeat(storageInventories, World, context, _collector, discount);
    }

    /// <summary>The place for the ingredients of one unit.</summary>
    private IInventories AddStash(RecipeDescription recipe)
    {
        var stash = new CraftQueueStashItemData { RecipeId = recipe.Id };
        _data.Stash.Add(stash);
        return SavedInventories.Open(stash.Inventories, References.WorkbenchSystem.IngredientsStashInventory, World);
    }

    /// <summary>
    /// Stashes belong to a recipe, not to an entry, so the first match serves any unit of that
    /// recipe. Null means that no unit of it has a stash.
    /// </summary>
    private CraftQueueStashItemData? TakeStash(RecipeDescription recipe)
    {
        foreach (var stash in _data.Stash)
        {
            if (stash.RecipeId == recipe.Id)
            {
                // Removing during the enumeration works only because the method returns at once.
                _data.Stash.Remove(stash);
                return stash;
            }
        }

        return null;
    }
}
