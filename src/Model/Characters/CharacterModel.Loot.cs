/*
 * Moves items into, within and out of a character's bag and equipment, from the first fill to the
 * corpse. FillInventory awards the starting items, and MakeDrop later rolls the random drop,
 * gathers what may be dropped, empties the bag's parts and either refills the bag as a take-only
 * corpse or hands the stacks to the caller. The saved suppression flag makes both EvaluateDrop and
 * GetStacksForLoot return nothing. The remaining methods equip, discard and add stacks, and test
 * for free space.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Characters;

/// <content>What the character carries, and what it leaves behind.</content>
public sealed partial class CharacterModel
{
    private const string SmallCorpseId = "loot_16";
    private const string LargeCorpseId = "loot_24";
    /// <summary>
    /// The limit is inclusive: 16 stacks still take the small corpse, and 17 take the large one.
    /// </summary>
    private const int SmallCorpseSize = 16;

    public event Action<CharacterModel>? OnMakeDrop;
    public event Action? OnCorpseLooted;

    public bool IsCorpseLooted => _data.IsCorpseLooted;
    public bool IsLootDroppingSuppressed => _data.IsLootDroppingSuppressed;
    public bool IsSecondQuickCellEnabled => EquipCells.SecondQuickCell is { IsBroken: false };

    /// <summary>
    /// Returns the first match in cell order, or null. A stack whose amount has run down to zero is
    /// passed over.
    /// </summary>
    public static IInventoryCell? FindCellWithStackId(IInventories inventories, string itemId)
    {
        foreach (var cell in inventories.Cells)
        {
            if (cell.Stack is { } stack && stack.Id == itemId && stack.GetAmount() > 0)
                return cell;
        }

        return null;
    }

    public void SetLootDroppingSuppression() => _data.IsLootDroppingSuppressed = true;
    public void CallMakeDrop() => OnMakeDrop?.Invoke(this);

    public void SetCorpseLooted()
    {
        _data.IsCorpseLooted = true;
        OnCorpseLooted?.Invoke();
    }

    public bool CheckInventory() => Inventories.OccupiedCellsCount() > 0;

    /// <summary>Whether its corpse is worth searching.</summary>
    public bool DeadCheckUse() => AvatarView.UseAfterDeath && !IsGhost && !IsLootDroppingSuppressed && CheckInventory();

    /// <summary>Gives a new character its belongings.</summary>
    public void FillInventory(string? customStackCollectionId)
    {
        AvatarDescription.CreationReward?.Award(this, _world);
        IReward? loot = AvatarDescription.LootReward;
        // A known collection replaces the creature type's loot instead of adding to it. An unknown
        // id is logged and the creature type's loot is used.
        if (References.StackCollections.TryGetValue(customStackCollectionId ?? "", out var collection))
            loot = new StackCollectionReward(collection);
        else if (!string.IsNullOrEmpty(customStackCollectionId))
            GameLog.Error($"bad customStackCollectionId: {customStackCollectionId}");

        loot?.Award(this, _world);
        // Comes after both awards, so a pet keeps just what they gave it outside the bag.
        if (IsPet)
            Inventories.ClearCells();
    }

    /// <summary>Rolls the creature type's random drop.</summary>
    public List<IInventoryStack> EvaluateDrop()
    {
        var drops = new List<IInventoryStack>();
        if (IsLootDroppingSuppressed || AvatarDescription.Drop?.StackCollection is not { } collection)
            return drops;

        // A DropPower of 2 rolls twice, for 0 and 1. If the stat is missing, the comparison with
        // null is false and nothing is rolled.
        for (var roll = 0; roll < Stats.DropPower?.Amount; roll++)
            collection.QueryEvaluationToStackList(drops, _world, true, false);
        drops.ForEach(stack => stack.IsLoot = true);
        return drops;
    }

    /// <summary>All that can be dropped from the bag and the equipment, and then the given stacks. Worn jewelry stays.</summary>
    public List<IInventoryStack> GetStacksForLoot(IEnumerable<IInventoryStack>? dropList) => IsLootDroppingSuppressed
        ? []
        : [
            .. Inventories.GetAllStacks().Where(stack => !stack.GetDescription().CanNotBeDropped),
            .. Equip.GetAllStacks().Where(stack => stack.GetDescription() is { CanNotBeDropped: false, IsJewelry: false }),
            .. dropList ?? [],
        ];

    /// <summary>Turns a dead character's belongings into loot: in its bag, or, if a list is given, in that list.</summary>
    public void MakeDrop(List<IInventoryStack>? dropResult = null)
    {
        // The reward goes to the player, not to this character, and is given even when loot is
        // suppressed.
        AvatarDescription.DeathReward?.Award(_world.Player, _world);
        var drops = EvaluateDrop();
        // Counted while the bag still has its parts, since removing them would lower the count.
        // With 10 bag cells, 4 worn stacks and 3 drops the size is 17. Worn jewelry and
        // undroppable stacks are counted too, so the loot itself may be smaller.
        var corpse = SelectCorpseInventory(Inventories.OccupiedCellsCount() + Equip.OccupiedCellsCount() + drops.Count);
        // The stacks must be gathered before the loop below takes away the parts that hold them.
        var stacks = GetStacksForLoot(drops);
        // Goes from the last part to the first, so that a removal does not shift the indices still
        // to come.
        for (var i = Inventories.InventoryParts.Count - 1; i >= 0; i--)
            Inventories.RemoveInventory(i, strict: false);

        stacks.ForEach(stack => stack.IsLoot = true);
        if (dropResult != null)
            dropResult.AddRange(stacks);
        else
            FillCorpse(corpse, stacks);
        // Also locks the bag when the stacks went to the caller's list. The event follows, so
        // listeners find the loot already in place.
        Inventories.SetTakeOnly(true);
        CallMakeDrop();
    }

    /// <summary>Throws away what lies in a cell. What is in a backpack that is thrown away goes to other cells.</summary>
    public void Discard(IInventoryCell cell)
    {
        if (cell.Stack is not { } stack)
            return;

        // A backpack that merely lies in the bag does not count: it has to be in an equipment cell
        // for its part to be freed up.
        var isWornBackpack = cell is EquipInventoryCell && stack.GetDescription().EquipBehaviour is BackpackEquipBehaviour;
        // Null if the bag has no part at that index, in which case there is nothing to move.
        var backpackPart = isWornBackpack ? Inventories.InventoryParts.ElementAtOrDefault(BackpackEquipBehaviour.PartIndex) : null;
        _world.Providers.Analytics.SendResourceSpend(
            stack.Id, "drop", stack.GetAmount(), "drop", "", (stack as DurabilityInventoryStack)?.Rating?.Id);
        cell.Remove();
        if (backpackPart is not null)
            Inventories.FreeUpBackpack(this, backpackPart);
        _world.QuestSystem.CancelQuestWhenItemDeleted(stack.Id);
    }

    /// <summary>
    /// Picks the first cell in order whose Check accepts the item's description. Null means that
    /// nothing here can wear it.
    /// </summary>
    public IInventoryCell? FindEquipInventoryCell(IInventoryStack stack)
    {
        foreach (var cell in Equip.Cells)
        {
            if (cell.Check(stack.GetDescription()))
                return cell;
        }

        return null;
    }

    public bool EquipStackFromInventoryCell(IInventories otherInventories, IInventoryCell otherCell)
    {
        // An empty source cell, an item with no matching equipment cell or a refused drag gives
        // false before anything has moved.
        if (otherCell.Stack is not { } stack || FindEquipInventoryCell(stack) is not { } cell
            || !otherInventories.CheckDragItemTo(otherCell, cell))
            return false;

        otherInventories.DragItemTo(this, otherCell, Equip, cell, moveRemainingAmount: true);
        return true;
    }

    /// <summary>Puts on an item from the bag.</summary>
    public bool EquipItem(string itemId) =>
        FindCellWithStackId(Inventories, itemId) is { } cell && EquipStackFromInventoryCell(Inventories, cell);

    /// <summary>Whether all of these fit into the equipment and the bag of the player's character, whoever is asked.</summary>
    public bool IsEnoughFreeSpace(IEnumerable<(InventoryStackDescription Stack, int Count)> stacks)
    {
        var player = _world.Player.Character;
        // The same list goes to each query, which lets a cell claimed for one item be left out for
        // the next.
        var reserved = new List<IInventoryCell>();
        foreach (var (item, amount) in stacks)
        {
            // The equipment is asked first and the bag has to take the rest: of 5 items with room
            // for 2 in the equipment, the bag must hold 3.
            var missing = amount - player.Equip.StackAmountFreeSpace(amount, item, reserved);
            if (missing > 0 && player.Inventories.StackAmountFreeSpace(missing, item, reserved) < missing)
                return false;
        }

        return true;
    }

    /// <summary>Adds items to the equipment and then the bag. Returns whether all of them fitted.</summary>
    public bool AddLimitedInventoryStackRewards(
        InventoryStackDescription description, int amount, out int initialAmount, out int restAmount)
    {
        initialAmount = restAmount = amount;
        // One stack is made per pass. If CreateStack caps a stack at 10, an amount of 25 goes to
        // 15, 5 and 0. An amount of zero or less succeeds at once.
        while (restAmount > 0)
        {
            var stack = description.CreateStack(_world, restAmount);
            restAmount -= stack.GetAmount();
            if (!Equip.Add(stack) && !Inventories.Add(stack))
            {
                // Counts the refused stack as unplaced again, so restAmount is what did not fit.
                // Stacks added in earlier passes stay where they are.
                restAmount += stack.GetAmount();
                return false;
            }
        }

        return true;
    }

    /// <summary>
    /// The creature type's own loot inventory is preferred, but just when it has a cell for each
    /// stack.
    /// </summary>
    private InventoryDescription SelectCorpseInventory(int stackCount) =>
        AvatarDescription.LootInventory is { } own && own.Cells.Count >= stackCount
            ? own
            : References.Inventories[stackCount > SmallCorpseSize ? LargeCorpseId : SmallCorpseId];

    /// <summary>The corpse gets as many parts as the loot needs.</summary>
    private void FillCorpse(InventoryDescription corpse, List<IInventoryStack> stacks)
    {
        // Unlocks the bag so that it can be filled; MakeDrop locks it again afterwards.
        Inventories.SetTakeOnly(false);
        foreach (var stack in stacks)
        {
            if (Inventories.Add(stack))
                continue;

            // With no parts left, the first Add fails and this creates the first part. Later it
            // runs whenever the parts so far refuse a stack, and the Add is then repeated.
            Inventories.AddInventory(this, corpse);
            Inventories.Add(stack);
        }
    }
}
