using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Items;

/// <summary>A warehouse's amount of one item. It keeps no stacks: they are made when something is taken out.</summary>
public sealed class WarehouseCell(InventoryStackDescription stackDescription, int size, WarehouseCellData data, World world)
{
    /// <summary>With the old and the new amount, which may be the same.</summary>
    public event Action<int, int>? Changed;

    public InventoryStackDescription StackDescription { get; } = stackDescription;

    /// <summary>0 for goods that the warehouse is no longer made for: they only go out.</summary>
    public int Size { get; } = size;

    public int Amount => data.Amount;
    public int SpaceLeft => Math.Max(0, Size - Amount);
    public bool IsFull => SpaceLeft < 1 && Size > 0;

    public bool IsEmpty() => Amount == 0;

    /// <summary>Takes what fits from the stack.</summary>
    /// <returns>Whether that emptied it.</returns>
    public bool StoreStack(IInventoryStack stack)
    {
        int stored = stack is LimitedInventoryStack ? Math.Min(SpaceLeft, stack.GetAmount()) : 0;
        if (stored == 0)
            return false;

        stack.ChangeAmount(-stored);
        SetAmount(Amount + stored);
        return stack.IsEmpty();
    }

    /// <summary>Takes what fits out of an inventory's cell.</summary>
    public void StoreFrom(IInventoryCell cell)
    {
        if (cell.Stack is { } stack && cell.CheckRemove(null) && StoreStack(stack))
            cell.Remove();
    }

    /// <summary>Takes this item out of the player's bag, as far as it fits.</summary>
    /// <param name="vipCheck">Only if the item is one for the VIP's "put all" button.</param>
    public void StoreAll(Player player, bool vipCheck)
    {
        if (vipCheck && !StackDescription.VipPutAll)
            return;

        var bag = player.Character.Inventories;
        foreach (var stack in bag.GetAllStacks())
        {
            if (stack.Id == StackDescription.Id && StoreStack(stack))
                bag.RemoveStack(stack);
        }
    }

    /// <summary>Adds what fits, and lowers the argument by that.</summary>
    /// <returns>Whether nothing is left of it.</returns>
    public bool IncrementCraftStack(ref int amount)
    {
        int stored = Math.Min(SpaceLeft, amount);
        if (stored <= 0)
            return false;

        amount -= stored;
        SetAmount(Amount + stored);
        return amount == 0;
    }

    /// <summary>Removes up to an amount, and gives it as full stacks and a rest.</summary>
    public List<IInventoryStack> TakeStacksOut(int amount) => StackDescription.CreateStacks(world, DepleatAmount(amount));

    /// <summary>Moves up to an amount into the inventories; what they have no room for stays here.</summary>
    /// <returns>How many were moved.</returns>
    public int TakeAmount(int amountToTake, IInventories inventories)
    {
        int taken = DepleatAmount(Math.Min(amountToTake, inventories.StackAmountFreeSpace(StackDescription)));
        foreach (var stack in StackDescription.CreateStacks(world, taken))
            inventories.Add(stack);
        return taken;
    }

    public void TakeAll(IInventories inventories) => TakeAmount(Amount, inventories);

    public void TakeAll(Player player) => TakeAll(player.Character.Inventories);

    /// <returns>By how much the amount went down.</returns>
    public int DepleatAmount(int amountToDepleat)
    {
        int taken = Math.Max(0, Math.Min(amountToDepleat, Amount));
        SetAmount(Amount - taken);
        return taken;
    }

    public void RemoveAll() => SetAmount(0);

    private void SetAmount(int amount)
    {
        int oldAmount = Amount;
        data.Amount = amount;
        Changed?.Invoke(oldAmount, amount);
    }
}
