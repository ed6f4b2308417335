/*
 * Tracks how much of a required set of items has been handed in; the description gives the targets
 * and the data holds the state. Add and Set change the amounts and announce real changes,
 * CheckComplete tells when the set is full, and Complete awards the reward and marks it done. Each
 * item has a count, and items that are not limited also have their stack data kept. Refund and
 * compensation rest on that split: limited items are made anew from the count, the others rebuilt
 * from the kept data.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Home;

public delegate void BuildingCollectionHandler(BuildingCollection collection);

public delegate void BuildingCollectionChangeHandler(BuildingCollection collection, string stackId, int oldAmount, int newAmount);

/// <summary>What the player has brought so far towards the upgrade of a building or module.</summary>
public sealed class BuildingCollection(BuildingCollectionDescription description, CollectionData data, bool canBeFinalized, World world)
{
    public event BuildingCollectionHandler? Completed;

    public event BuildingCollectionHandler? Changed;

    public event BuildingCollectionChangeHandler? CollectionItemChanged;

    public event Action? OnSkipConstructionTimeChanged;

    public BuildingCollectionDescription Description => description;

    public bool CanBeFinalized => canBeFinalized;

    public IReadOnlyDictionary<string, int> Amounts => data.Amounts;

    public bool IsCompleted => data.IsCompleted;

    /// <summary>What was missing was bought in the shop, which includes the construction time.</summary>
    public bool SkipConstructionTime => data.SkipConstructionTime;

    public double LastAddedStackToCollectionTs => data.LastAddedStackToCollectionTs;

    /// <summary>
    /// More than required counts as filled too, and a description that asks for nothing is filled
    /// from the start.
    /// </summary>
    public bool IsFilled() =>
        description.Collections.All(required => data.Amounts.TryGetValue(required.Key, out int amount) && amount >= required.Value);

    /// <summary>Whether it can be completed now.</summary>
    public bool CheckComplete() => !IsCompleted && IsFilled();

    public bool CheckCollect(IInventoryStack? stack) => stack is not null && description.Collections.ContainsKey(stack.Id);

    /// <summary>How many of an item are still missing.</summary>
    public int GetStackRequiredAmount(string id) => Math.Max(description.Collections.GetValueOrDefault(id) - AmountOf(id), 0);

    /// <summary>
    /// True only for exactly the missing number: with 10 required and 4 brought, 6 passes while 5
    /// and 7 do not.
    /// </summary>
    public bool CheckStackRequieredAmount(string id, int amount) =>
        description.Collections.TryGetValue(id, out int required) && required - AmountOf(id) == amount;

    /// <summary>From 0 to 1; every item weighs the same.</summary>
    public float GetPercentToComplete()
    {
        float sum = 0;
        // An item that requires less than 1 counts as done, which also avoids a division by zero.
        // With 5 of 10 and 2 of 2 the sum is 1.5, and the result 0.75.
        foreach ((string id, int required) in description.Collections)
            sum += required < 1 ? 1 : (float)AmountOf(id) / required;
        return description.Collections.Count == 0 ? 1 : sum / description.Collections.Count;
    }

    /// <param name="stacks">What the caller took for the amount. Items with a state of their own are kept, for a refund.</param>
    public void Add(string id, int amount, IEnumerable<IInventoryStack> stacks)
    {
        if (!description.Collections.TryGetValue(id, out int required))
            return;

        // Limited stacks are left out, since their count is enough to create them again.
        data.CollectionStacks.AddRange(stacks.Where(stack => stack is not LimitedInventoryStack).Select(stack => stack.Clone().GetData()));
        int oldAmount = AmountOf(id);
        // Held between 0 and the required number: 8 of 10 plus 5 gives 10, and a negative amount
        // cannot take it below 0.
        int newAmount = data.Amounts[id] = Math.Max(Math.Min(oldAmount + amount, required), 0);
        if (newAmount != oldAmount)
            Announce(id, oldAmount, newAmount);
    }

    /// <summary>
    /// Replaces the count instead of adding to it, and leaves the kept stacks alone. With 10
    /// required, 12 is stored as 10.
    /// </summary>
    public void Set(string id, int amount)
    {
        if (!description.Collections.TryGetValue(id, out int required))
            return;

        int oldAmount = AmountOf(id);
        int newAmount = Math.Min(amount, required);
        // Setting the same value again is silent, so listeners hear only of real changes.
        if (newAmount == oldAmount)
            return;

        data.Amounts[id] = newAmount;
        Announce(id, oldAmount, newAmount);
    }

    /// <summary>
    /// Does not ask whether the collection is filled; CheckComplete answers that beforehand.
    /// Without notify the reward is still given and the flag set, but no event is raised.
    /// </summary>
    public void Complete(bool notify)
    {
        // A reward that fails leaves the collection as it was, so that it can be completed later.
        if (description.RewardId.Length > 0)
            world.References.Rewards[description.RewardId].Reward.Award(world.Player, world);
        data.IsCompleted = true;
        if (!notify)
            return;

        Completed?.Invoke(this);
        Changed?.Invoke(this);
    }

    /// <summary>
    /// Empties the state for a fresh start without raising an event, so listeners have to be told
    /// by the caller.
    /// </summary>
    public void Clear()
    {
        data.IsCompleted = false;
        data.CollectionStacks.Clear();
        data.Amounts.Clear();
        data.SkipConstructionTime = false;
    }

    public void SetSkipConstructionTime(bool skip)
    {
        data.SkipConstructionTime = skip;
        OnSkipConstructionTimeChanged?.Invoke();
    }

    /// <summary>Gives back all that was brought. The collection stays as it is: its building goes away.</summary>
    public void RefundCollection(StorageInventories inventories, bool playerInventoryFirst)
    {
        foreach ((string id, int amount) in data.Amounts)
        {
            var item = world.References.InventoryStacks[id];
            // Limited items are created from the amount. For the others the kept data decides what
            // comes back, each piece with its own state.
            var stacks = item is LimitedInventoryStackDescription
                ? item.CreateStacks(world, amount)
                : data.CollectionStacks.Where(kept => kept.Id == id)
                    .Select(kept => InventoryStackFactory.CreateInventoryStack(item, kept, world));
            foreach (var stack in stacks)
                inventories.AddRefund(stack, playerInventoryFirst);
        }
    }

    /// <summary>When the design asks for less than was brought, the surplus goes to the shop inbox.</summary>
    public void FitCollectionDataToCompensation()
    {
        // The loop removes and changes entries, so it runs over a copy.
        foreach ((string id, int amount) in data.Amounts.ToArray())
        {
            if (!description.Collections.TryGetValue(id, out int required))
                data.Amounts.Remove(id);
            else if (required < amount)
                data.Amounts[id] = required;

            // For an item no longer asked for, TryGetValue leaves required at 0, so the whole
            // amount is surplus. With 5 required and 8 brought, 5 stay and 3 are compensated. The
            // amount has been cut by now, so a second run finds no surplus.
            if (required < amount)
                Compensate(id, amount - required);
        }
    }

    private void Compensate(string id, int count)
    {
        var item = world.References.InventoryStacks[id];
        if (item is LimitedInventoryStackDescription)
        {
            world.Player.ShopInbox.Add(id, count, null, ShopV2InboxItemType.Compensation);
            return;
        }

        // Items with a state go back one kept stack at a time: a count of 3 takes out up to three
        // stacks and sends each to the inbox.
        for (; count > 0; count--)
        {
            int index = data.CollectionStacks.FindIndex(kept => kept.Id == id);
            // With no kept data left the item cannot be rebuilt; the error names how many are
            // still owed, and the loop ends.
            if (index < 0)
            {
                GameLog.Error($"BuildingCollection: failed to recover collection item \"{id}\"/{count} "
                    + $"from collection \"{description.Id}\", not recoverable data");
                return;
            }

            var kept = data.CollectionStacks[index];
            // Taken out before it is sent, so the next pass finds another stack and none is given
            // twice.
            data.CollectionStacks.FastRemoveReorder(index);
            if (kept.Augmentations.Count > 0)
                GameLog.Error($"BuildingCollection: error: collection item \"{id}\" have Augmentations.Count > 0");
            world.Player.ShopInbox.Add(InventoryStackFactory.CreateInventoryStack(item, kept, world), ShopV2InboxItemType.Compensation);
        }
    }

    private int AmountOf(string id) => data.Amounts.GetValueOrDefault(id);

    /// <summary>
    /// Called after the new amount is stored. The event for the single item comes first, then the
    /// general one, then the world's bus.
    /// </summary>
    private void Announce(string id, int oldAmount, int newAmount)
    {
        CollectionItemChanged?.Invoke(this, id, oldAmount, newAmount);
        Changed?.Invoke(this);
        world.WorldEventBus.SendBuildingCollectionChanged();
    }
}
