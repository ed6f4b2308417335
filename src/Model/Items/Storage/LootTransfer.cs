using Murvel.Model.Core;

namespace Murvel.Model.Items;

/// <summary>Moves whole stacks between inventories. Loot is reported once, when it reaches the player.</summary>
public static class LootTransfer
{
    /// <summary>Moves as much as fits; true if that was all.</summary>
    public static bool Move(World world, IInventoryCell cell, IInventories target)
    {
        if (cell.Stack is not { } stack || cell.IsPutOnly || !cell.CheckRemove(null))
            return false;

        var (isLoot, amount) = (stack.IsLoot, stack.GetAmount());
        stack.IsLoot = false;
        var movedAll = target.Add(stack);
        if (movedAll)
            cell.Remove();
        else
            stack.IsLoot = isLoot;

        if (isLoot && target == world.Player.Character.Inventories)
            SendLootGained(world, stack, movedAll ? amount : amount - stack.GetAmount());
        return movedAll;
    }

    /// <summary>Moves all that fits, and merges the target's partial stacks if that makes room for more.</summary>
    public static void MoveAll(World world, IInventories source, IInventories target)
    {
        MoveEach();
        if (source.CompactCellsCount() is not (> 0 and var needed))
            return;
        target.Compact(needed);
        MoveEach();

        void MoveEach()
        {
            foreach (var cell in source.Cells.ToList())
                Move(world, cell, target);
        }
    }

    /// <summary>Moves one item onto a pile of its kind, or into an empty cell.</summary>
    /// <returns>What has been moved.</returns>
    public static IInventoryStack MoveOne(World world, IInventoryCell from, IInventoryCell to)
    {
        var stack = from.Stack ?? throw new ArgumentException("Nothing lies there.", nameof(from));
        var (isLoot, isLast) = (stack.IsLoot, stack.GetAmount() <= 1);
        var one = isLast ? stack : stack.Clone().WithAmount(1);
        if (isLast)
            from.Remove();
        else
            stack.ChangeAmount(-1);

        one.IsLoot = false;
        if (to.Stack is { } pile)
            pile.Merge(one);
        else
            to.Add(one);
        if (isLoot)
            SendLootGained(world, one, 1);
        return one;
    }

    /// <summary>Whether <see cref="MoveAll"/> would move anything.</summary>
    public static bool AnyStackMove(IInventories source, IInventories target)
    {
        var couldMakeRoom = false;
        foreach (var from in source.Cells)
        {
            if (from.Stack is not { } stack || !from.CheckRemove(null))
                continue;
            foreach (var to in target.Cells)
            {
                if (to.IsBroken || !to.Check(stack))
                    continue;
                if (to.Stack is not { } there || (there.Id == stack.Id && there.GetAmount() < there.MaxAmount()))
                    return true;
                couldMakeRoom = true;
            }
        }

        return couldMakeRoom && target.CompactCellsCount() < target.AvailableCellsCount() && target.EmptyCellsCount() == 0;
    }

    /// <summary>Whether a chest that takes anything has only cells left that are meant for certain materials.</summary>
    public static bool KeepsCells(IInventories chest)
    {
        var free = chest.Cells.Where(static cell => cell is { Stack: null, IsBroken: false }).ToList();
        return free.Count > 0 && free.TrueForAll(static cell => cell.IsTag) && chest.Cells.Any(static cell => !cell.IsTag);
    }

    /// <summary>Merges partial stacks and sorts; what was sorted already is turned round.</summary>
    public static void Sort(IInventories inventories)
    {
        inventories.Compact(0);
        if (!inventories.Sort(false))
            inventories.Sort(true);
    }

    public static void SendLootGained(World world, IInventoryStack stack, int amount)
    {
        if (amount <= 0)
            return;
        world.WorldEventBus.Sendloot(stack.Id, amount);
        world.Providers.Analytics.SendResourceGained(stack, amount, "location_drop", "loot");
    }
}
