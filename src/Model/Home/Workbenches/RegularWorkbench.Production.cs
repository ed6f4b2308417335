/*
 * Turns elapsed time into finished units of the craft queue. ShouldUpdateNow tells whether an
 * update has anything to do; UpdateTo measures the time since the last one, gives it to every slot
 * that was producing, retries results that lacked room, and lets TryUpdateItem spend the time in
 * rounds until no slot advances. A finished unit goes through Complete, which awards it, takes it
 * off its entry and may refill a repeating queue, so one long gap can yield many units. The
 * producing flags are set at the end because the next update uses them to decide which entries the
 * time counts for.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Home;

/// <content>
/// Spending time on the queue. All times are seconds of the workbench's clock: the world's, or the work done at a manual workbench.
/// </content>
public partial class RegularWorkbench
{
    /// <summary>The time that each production slot still has to spend in this update.</summary>
    private readonly List<float> _updateDeltaTimes = [];

    /// <summary>
    /// Reading has a side effect: unless the workbench is manual, the saved clock is set to the
    /// present. A manual clock moves only through AddManualCraftTime.
    /// </summary>
    public double GetOrUpdateCraftLocalTs() => Description.ManualCraft ? _data.CraftLocalTs : _data.CraftLocalTs = Now;

    /// <summary>
    /// Work done while electricity is unavailable is dropped without a warning.
    /// </summary>
    public override void AddManualCraftTime(double dt)
    {
        if (!Description.ManualCraft)
            GameLog.Warning($"workbench '{Id}' 'manual_craft' is false. AddManualCraftTime operation failed");
        else if (!_electricityUnavailable)
            _data.CraftLocalTs += dt;
    }

    /// <summary>
    /// The reduction by augmentations applies first and can't push the time below zero; the idle
    /// bonus comes on top. With a reduction of 0.25, 80 seconds become 60.
    /// </summary>
    public float GetRecipeTime(string? recipeId) =>
        ApplyRecipeCraftTimeModifiers(
            Math.Max(1 - WorkbenchAugmentations.CraftTimeReduction, 0) * Description.GetRecipeTime(recipeId, World));

    public override float GetFirstItemRecipeTime() => GetRecipeTime(GetFirstItemRecipeId());

    /// <summary>What the present unit of an entry lacked at the last update.</summary>
    public float GetItemTimeToCraftEnd(int index) =>
        GetItem(index) is { } item ? Math.Max(GetRecipeTime(item.RecipeId) - item.Progress, 0) : 0;

    /// <summary>What the present unit of an entry lacks now.</summary>
    public float CalculateTimeToCraftEnd(int itemIndex)
    {
        bool isRunning =
            itemIndex < ProductionSlotsCount && StopReason == WorkbenchStopReason.None && GetItem(itemIndex) is { IsProducing: true };
        // Progress is written only by updates, so the time since the last one is subtracted here.
        // A 60-second recipe with a progress of 20, last updated 15 seconds ago, lacks 25.
        float pending = isRunning ? (float)Math.Max(GetOrUpdateCraftLocalTs() - _data.LastUpdateTs, 0) : 0;
        return Math.Max(GetItemTimeToCraftEnd(itemIndex) - pending, 0);
    }

    public override float CalculateFirstItemTimeToCraftEnd() => CalculateTimeToCraftEnd(0);

    /// <summary>
    /// With an amount of 3, this is the rest of the present unit plus two full recipe times.
    /// </summary>
    public float GetTimeToFinishStack(int itemIndex) =>
        CalculateTimeToCraftEnd(itemIndex)
        + (GetItem(itemIndex) is { Amount: > 1 } item ? GetRecipeTime(item.RecipeId) * (item.Amount - 1) : 0);

    public override double GetTimeToFinishCraftQueue() =>
        Enumerable.Range(0, _queue.Count).Sum(index => (double)GetTimeToFinishStack(index));

    public override float GetTimeToFinishSkipProduction() => GetTimeToFinishStack(0);

    public override DonutTimeCoinDefinitionDescription GetSkipProductionPrice(Player player) =>
        References.WorkbenchSystem.GetWorkbenchSkipPrice(Building.SkipTimePriceReduction);

    public override void SkipProduction(Player player, StorageInventories storageInventories, CoinDefinitionDescription? price, int seconds)
    {
        if (GetItem(0) is not { } item)
            return;

        World.Tutorial.ProductionSkipped = true;
        // The entry is fixed before the loop, so those behind it aren't completed. Complete lowers
        // the amount, but a repeating queue may raise it again, and the loop then goes on until no
        // refill succeeds or the entry waits for room.
        while (item is { Amount: > 0, IsWaitingForFreeSpace: false })
            Complete(storageInventories, item, 0);
        AnnounceQueueChange();
    }

    public override bool ShouldUpdateNow()
    {
        bool isDisabled = IsDisabled();
        // The workbench has just become usable again, so its entries need their producing flags
        // back.
        if (!isDisabled && WasDisabled)
            return true;

        double clock = GetOrUpdateCraftLocalTs();
        for (int i = 0; i < _queue.Count; i++)
        {
            var item = _queue[i];
            // Waiting results are retried at every opportunity, and a flag that no longer fits
            // means that an entry must start or stop.
            if (item.IsWaitingForFreeSpace || item.IsProducing != ShouldProduce(i, isDisabled))
                return true;
            // Normally an update is due only once the present unit is finished; with
            // TickTimerWithoutWorkers, any passing of time is enough.
            if (item.IsProducing
                && ((TickTimerWithoutWorkers && clock > _data.LastUpdateTs) || clock >= _data.LastUpdateTs + GetItemTimeToCraftEnd(i)))
                return true;
        }

        return false;
    }

    public override void UpdateTo(StorageInventories storageInventories)
    {
        float dt = UpdateLastUpdateTs();

        // The time before the end of a construction doesn't count.
        if (!Description.ManualCraft && Building.GetTimeSinceConstructionFinished() is var usable and > 0 && dt > usable)
        {
            // Entries queued during construction may not be marked as producing yet, and would get
            // no time below. If 100 seconds have passed and construction ended 30 seconds ago, 30
            // count.
            UpdateProducingStatus();
            dt = usable;
        }

        _updateDeltaTimes.Clear();
        for (int i = 0; i < Math.Min(ProductionSlotsCount, _queue.Count); i++)
            _updateDeltaTimes.Add(_queue[i].IsProducing ? dt : 0);

        bool changed = TryToStoreItemsWaitingForFreeSpace(storageInventories);
        // Each round finishes at most one unit per slot, so the slots take turns at the shared
        // storage. With 100 seconds, a 30-second recipe and 5 units, three rounds finish three
        // units and the fourth leaves a progress of 10.
        for (bool advanced = true; advanced;)
        {
            advanced = false;
            for (int slot = 0; slot < _updateDeltaTimes.Count; slot++)
                advanced |= TryUpdateItem(storageInventories, slot, ref changed);
        }

        // Entries may have moved into the slots during the rounds, so the flags are set only now.
        UpdateProducingStatus();
        if (changed)
            CallCraftQueueChanged();
        UpdateStopReason();
        CallChanged();
    }

    /// <summary>
    /// Only an idle workbench gets the VIP reduction, which can't make the time negative.
    /// </summary>
    protected virtual float ApplyRecipeCraftTimeModifiers(float craftTime) =>
        IsIdle ? craftTime * (float)Math.Max(1 - World.Player.Vips.Bonuses.GetIdleWorkbenchCraftTimeReduction(), 0) : craftTime;

    /// <returns>The time since the last update. A clock that went back gives none.</returns>
    private float UpdateLastUpdateTs()
    {
        double last = _data.LastUpdateTs;
        _data.LastUpdateTs = Math.Max(GetOrUpdateCraftLocalTs(), last);
        return (float)(_data.LastUpdateTs - last);
    }

    private bool ShouldProduce(int index, bool isDisabled) => !isDisabled && !_electricityUnavailable && index < ProductionSlotsCount;

    private void UpdateProducingStatus()
    {
        bool isDisabled = IsDisabled();
        for (int i = 0; i < _queue.Count; i++)
            _queue[i].IsProducing = ShouldProduce(i, isDisabled);
    }

    /// <summary>Spends a slot's time on at most one unit.</summary>
    /// <returns>Whether anything moved.</returns>
    private bool TryUpdateItem(StorageInventories storageInventories, int index, ref bool changed)
    {
        // An entry that waits with no progress doesn't start a new unit. One without time left
        // ends its part in the rounds.
        if (GetItem(index) is not { } item || item is { Progress: 0, IsWaitingForFreeSpace: true } || _updateDeltaTimes[index] <= 0)
            return false;

        if (item.Amount > 0)
        {
            float lacking = GetItemTimeToCraftEnd(index);
            float spent = Math.Min(_updateDeltaTimes[index], lacking);
            item.Progress += spent;
            _updateDeltaTimes[index] -= spent;
            // The time ran out before the unit was done; the progress is kept for the next update.
            if (spent < lacking)
                return true;

            Complete(storageInventories, item, index);
        }
        else
        {
            // A spent entry makes nothing. It leaves the queue or is refilled; otherwise it keeps its slot waiting.
            RemoveItemFromCraftQueue(index, isRefund: false, 0);
            UpdateAutoRepeat(storageInventories);
            // Reporting no advance for an entry that stays empty is what lets the rounds end.
            if (GetItem(index) == item && item.Amount == 0)
                return false;
        }

        changed = true;
        if (GetItem(index) != item)
        {
            // The entries behind move up with their time; what is left here goes to the one that enters the last slot.
            _updateDeltaTimes.Add(_updateDeltaTimes[index]);
            // With 40 and 15 seconds left in two slots, the first entry's departure turns the list
            // into 15 and 40: the second entry keeps its 15, and the newcomer gets 40.
            _updateDeltaTimes.RemoveAt(index);
        }

        return true;
    }

    /// <summary>
    /// The order matters. The award comes before the removal, because a recycled item is still read
    /// from the stash then, and the refill comes last, because it needs the amount to have dropped
    /// to zero. A result that finds no room stays in the output cell.
    /// </summary>
    private void Complete(StorageInventories storageInventories, CraftQueueItemData item, int itemIndex)
    {
        var recipe = RecipeOf(item);
        AwardUnit(storageInventories, recipe, item);
        TryReplaceItemAward(storageInventories, item);
        item.Progress = 0;
        TakeStash(recipe);
        RemoveItemFromCraftQueue(itemIndex, isRefund: false, 1);
        UpdateAutoRepeat(storageInventories);
        World.WorldEventBus.SendCraftCompleted(recipe.Id, 1);
    }

    private bool TryToStoreItemsWaitingForFreeSpace(StorageInventories storageInventories)
    {
        bool stored = false;
        foreach (var item in _queue)
        {
            if (!item.IsWaitingForFreeSpace)
                continue;

            stored |= TryReplaceItemAward(storageInventories, item);
            item.IsWaitingForFreeSpace = CheckCraftItemIsWaitingForFreeSpace(item);
        }

        // Cleaning up waits until the loop is over, because it removes entries from the queue that
        // the loop walks through.
        if (stored)
            TryCleanupEmptyCells();
        return stored;
    }

    /// <summary>
    /// A full stack always waits; a partial one waits only when no units are left to add to it.
    /// With a maximum of 10, a stack of 4 waits at amount 0 but not at amount 2. An empty cell
    /// never waits.
    /// </summary>
    private bool CheckCraftItemIsWaitingForFreeSpace(CraftQueueItemData item) =>
        CellOf(item).Stack is { } stack && (stack.GetAmount() >= stack.MaxAmount() || item.Amount == 0);
}
