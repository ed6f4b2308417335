/*
 * Makes the results of finished units and hands them on. AwardUnit drives one finished unit:
 * AwardRecipe first tries to raise a warehouse's number directly, and only otherwise builds a
 * stack and puts it into the output cell of the queue entry. From that cell results leave either
 * to the storage, through TryReplaceItemAward, or to the player, through TryTakeCraftResult and
 * the TryReplace methods. Both ways work on the live stack in the cell, and an entry is found
 * through its place in the shared queue, which can change when results are taken.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Support;
using Murvel.Shared.Data;

namespace Murvel.Model.Home;

/// <content>Making the results of a finished unit, and moving them on to the storage or the player.</content>
public partial class RegularWorkbench
{
    private WorkbenchUpdateInfoCollector? _collector;
    /// <summary>
    /// Created at the first gain that has no collector, then reused by both methods that report
    /// gains.
    /// </summary>
    private AnalyticsResourcesGainedContext? _gainedContext;

    /// <summary>Countable results go straight into a warehouse's number when it has room, without a stack being made.</summary>
    protected virtual bool HasFastCraftOptimization => true;

    public override void SetUpdateInfoCollector(WorkbenchUpdateInfoCollector? collector) => _collector = collector;

    /// <summary>The first entry that has results waiting, or -1.</summary>
    public int GetAvailableToTakeItemIndex() => _queue.FindIndex(item => !CellOf(item).IsEmpty());

    /// <summary>
    /// An index of -1 is out of range for GetItemStack, which then gives null, so nothing waiting
    /// becomes an empty array.
    /// </summary>
    public virtual IInventoryStack[] GetAvailableToTakeStacks() => GetItemStack(GetAvailableToTakeItemIndex()) is { } stack ? [stack] : [];

    /// <summary>Gives the player the first waiting results: into free equipment slots, and the rest into the bag.</summary>
    public TakeCraftResultReason TryTakeCraftResult(out IInventoryStack? initialStack, out int addAmount, out int restAmount)
    {
        (addAmount, restAmount) = (0, 0);
        int index = GetAvailableToTakeItemIndex();
        initialStack = GetItemStack(index);
        if (initialStack is null)
            return TakeCraftResultReason.NothingToTake;

        // The cell is held here because taking the last unit may drop the entry from the queue,
        // after which the index means another entry or none.
        var cell = CellOf(_queue[index]);
        var character = World.Player.Character;
        // Read before anything moves, since initialStack is the stack in the cell and shrinks with
        // each unit equipped.
        int amount = initialStack.GetAmount();
        bool equips = !World.Tutorial.CheckTutorialAutoEquipDisabled();
        // Equips one unit per round until the cell is empty or a unit is refused. With 3 units and
        // room for 2, two are equipped and the third is left for the bag.
        while (equips && !cell.IsEmpty())
            equips = TryReplaceSingleItemToInventory(character.Equip, index);
        if (!cell.IsEmpty() && !TryReplaceWholeStackToInventory(character.Inventories, index))
            return TakeCraftResultReason.NoFreeSpace;

        restAmount = cell.Stack?.GetAmount() ?? 0;
        addAmount = amount - restAmount;
        World.WorldEventBus.SendStackTaken(initialStack.Id, addAmount);
        return TakeCraftResultReason.Ok;
    }

    public bool TryReplaceWholeStackToInventory(IInventories inventories, int itemIndex)
    {
        if (GetItemStack(itemIndex) is not { } stack || !TryMoveOutputStackToInventories(inventories, _queue[itemIndex], stack, true))
            return false;

        AnnounceQueueChange();
        return true;
    }

    /// <summary>
    /// The last unit goes the way of a whole stack, so that the cell is emptied and a spent entry
    /// dropped. A larger stack only gives up one unit.
    /// </summary>
    public bool TryReplaceSingleItemToInventory(IInventories inventories, int itemIndex) =>
        GetItemStack(itemIndex) is { } stack
        && (stack.GetAmount() == 1
            ? TryReplaceWholeStackToInventory(inventories, itemIndex)
            : TryMoveOutputStackToInventories(inventories, _queue[itemIndex], stack, false));

    protected virtual bool TryMoveOutputStackToInventories(
        IInventories inventories, CraftQueueItemData item, IInventoryStack outputStack, bool tryMoveWholeStack)
    {
        var moved = outputStack;
        if (!tryMoveWholeStack)
        {
            // A single unit travels as a clone cut down to one: for a stack of 5 the change is 1 -
            // 5 = -4. The stack in the cell loses its unit only after the inventories have
            // accepted the clone, so a refusal costs nothing.
            moved = outputStack.Clone();
            moved.ChangeAmount(1 - moved.GetAmount());
        }

        bool added = inventories.Add(moved);
        if (added && tryMoveWholeStack)
            OnOutputTaken(item);
        else if (added)
            outputStack.ChangeAmount(-1);
        UpdateQueueItemAmount();
        return added;
    }

    /// <summary>Empties an entry's cell, and drops the entry if it is spent.</summary>
    protected void OnOutputTaken(CraftQueueItemData item)
    {
        CellOf(item).Remove();
        // The entry of an idle workbench must stay, as it is the only one and runs again. Entries
        // with units left, or in a repeating queue, stay too.
        if (!IsIdle && item.Amount == 0 && !IsAutoRepeatQueue())
            _queue.Remove(item);
    }

    /// <summary>Moves an entry's waiting results to the storage.</summary>
    /// <returns>Whether its cell is empty now.</returns>
    protected virtual bool TryReplaceItemAward(StorageInventories storageInventories, CraftQueueItemData item)
    {
        if (CellOf(item).Stack is not { } stack)
            return true;

        int before = stack.GetAmount();
        // A refusal may still have taken a part, which shows in what the stack has left: 10 before
        // and 4 after means that 6 were stored. The cell is cleared only when everything went in.
        bool stored = storageInventories.AddOutput(stack);
        int taken = stored ? before : before - stack.GetAmount();
        if (taken > 0)
            World.WorldEventBus.SendStackTaken(stack.Id, taken);
        if (stored)
            CellOf(item).Remove();
        UpdateQueueItemAmount();
        return stored;
    }

    /// <summary>
    /// The hook for a workbench whose product isn't a new item; RepairWorkbench returns the
    /// restored one here.
    /// </summary>
    protected virtual IInventoryStack GetRecipeRewardStack(RecipeDescription recipe, int amount) => GetRewardStack(recipe.ResultId, amount);

    protected IInventoryStack GetRewardStack(string stackId, int amount) =>
        FinishProduct(References.InventoryStacks[stackId].CreateStack(World, amount));

    /// <summary>Gives a new stack its level, its luck and what the augmentations add.</summary>
    protected IInventoryStack FinishProduct(IInventoryStack stack)
    {
        var item = stack.GetDescription();
        bool isBetter = World.Randoms.EngineValue() < WorkbenchAugmentations.LevelIncrementChance;
        // The level is the player's level for this recipe, plus one if the draw fell below the
        // chance: 3 becomes 4.
        stack.SetLevel(World.Player.Recipes.GetRecipeLevel(stack.Id) + (isBetter ? 1 : 0));
        if (stack is DurabilityInventoryStack && item.HasFluctuations)
            DrawFluctuations(stack, item);
        WorkbenchAugmentations.ApplyToStack(stack);
        return stack;
    }

    protected virtual void SendAwardRecipeGained(IInventoryStack rewardedStack, int addedAmount)
    {
        // With a collector set the gain is recorded there, and otherwise it is sent to analytics
        // at once; never both.
        if (_collector is not null)
            _collector.RecordUpdateWorkbenchCraftFields(this, rewardedStack, addedAmount);
        else
            World.Providers.Analytics.SendResourceGained(
                (_gainedContext ??= new()).UpdateWorkbenchCraftFields(this, rewardedStack, addedAmount));
    }

    /// <returns>How much of the stack went in.</returns>
    private static int PutIntoCell(IInventoryCell cell, IInventoryStack stack)
    {
        // Read before the stack is handed to the cell. What ChangeAmount returns is counted as the
        // part that found no room, so adding 5 with 2 returned gives 3. A waiting stack that isn't
        // limited can't grow, and the result is 0.
        int amount = stack.GetAmount();
        if (cell.Stack is { } waiting)
            return waiting is LimitedInventoryStack ? amount - waiting.ChangeAmount(amount) : 0;

        cell.Add(stack);
        return amount;
    }

    private void SendFastCraftAwardRecipeGained(InventoryStackDescription rewarded, int addedAmount)
    {
        if (_collector is not null)
            _collector.RecordUpdateWorkbenchFastCraftFields(this, rewarded, addedAmount);
        else
            World.Providers.Analytics.SendResourceGained(
                (_gainedContext ??= new()).UpdateWorkbenchFastCraftFields(this, rewarded, addedAmount));
    }

    /// <summary>
    /// The bonus must leave room for the other units of the entry. With a maximum of 10, 4 in the
    /// cell, an Amount of 3 and 3 items per unit, 4 + 2 * 3 = 10 is not below 10, so there is no
    /// bonus.
    /// </summary>
    private void AwardUnit(StorageInventories storageInventories, RecipeDescription recipe, CraftQueueItemData item)
    {
        var result = ResultOf(item);
        AwardRecipe(storageInventories, recipe, recipe.ResultAmount, item);
        if (CheckIncrementChance(result))
        {
            // Moves what it can to the storage first, so that the room in the cell is measured
            // afterwards.
            TryReplaceItemAward(storageInventories, item);

            // A bonus must not take the room of the units that are paid for.
            if (AmountIn(item) + ((item.Amount - 1) * recipe.ResultAmount) < result.MaxAmount)
                AwardRecipe(storageInventories, recipe, 1, item);
        }

        TryAddCashback(recipe, storageInventories);
        if (result.FoodPermanentBonusDescription is not null)
            World.Player.Cooking.FoodStatistic.OnCooked(result.Id);
    }

    private void AwardRecipe(StorageInventories storageInventories, RecipeDescription recipe, int amount, CraftQueueItemData item)
    {
        // All of the amount goes in here or none of it does. The event is sent at once because
        // these items never wait in a cell; for those that do, it is sent when they leave it.
        if (amount > 0 && HasFastCraftOptimization && storageInventories.AddOutputFastCraftIncrement(recipe.ResultId, amount))
        {
            _collector?.RecordRecipeCrafted(recipe, amount);
            SendFastCraftAwardRecipeGained(ResultOf(item), amount);
            World.WorldEventBus.SendStackTaken(recipe.ResultId, amount);
            return;
        }

        var stack = GetRecipeRewardStack(recipe, amount);
        // Records only what the cell took, which may be less than the stack held.
        if (PutIntoCell(CellOf(item), stack) is var added and > 0)
        {
            _collector?.RecordRecipeCrafted(recipe, added);
            SendAwardRecipeGained(stack, added);
        }
    }

    /// <summary>
    /// The number is drawn before the type is tested, so a draw is used up for every result. Only
    /// limited stacks can get the extra one.
    /// </summary>
    private bool CheckIncrementChance(InventoryStackDescription result) =>
        World.Randoms.EngineValue() < WorkbenchAugmentations.AmountIncrementChance && result is LimitedInventoryStackDescription;

    /// <summary>By chance, gives one of one ingredient back.</summary>
    private void TryAddCashback(RecipeDescription recipe, StorageInventories storageInventories)
    {
        if (World.Randoms.EngineValue() >= WorkbenchAugmentations.CashbackChance || recipe.Ingredients.Count == 0)
            return;

        // Picks among the kinds of ingredient, whatever their quantities: with 10 of one and 1 of
        // another, there are two candidates.
        string stackId = recipe.Ingredients.Keys.ElementAt(World.Randoms.EngineRange(0, recipe.Ingredients.Count));
        storageInventories.AddOutput(References.InventoryStacks[stackId].CreateStack(World));
    }

    private void DrawFluctuations(IInventoryStack stack, InventoryStackDescription item)
    {
        var system = References.WorkbenchSystem;
        // These modifiers come from a random stream of their own, not from the draws used for the
        // chances above.
        var stream = World.Randoms.Randoms[system.FluctRandom.Id];
        double bias = World.Player.Vips.Bonuses.GetStackCraftFluctRandomGaussBias();
        foreach ((string statId, var stat) in item.Stats)
        {
            if (stat.HasFluct)
                stack.SetFluctModifier(statId, stat.GenerateFluctModifierGauss(stream, system.FluctRandomGaussSigmas, bias));
        }
    }
}
