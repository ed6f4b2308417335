using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Formulas;

namespace Murvel.Model.Company;

/// <summary>The food that keeps a defender at its post. For a while after it was assigned it needs none.</summary>
public sealed class DefenceSlotFuel(DefenceSlotFuelData data, References references)
{
    /// <summary>Tells whether the player did it, and so is to be notified.</summary>
    public event Action<bool>? OnChanged;

    /// <summary>The item; null or empty without fuel.</summary>
    public string? StackId => data.StackId;

    /// <summary>Whole items at <see cref="LastTs"/>.</summary>
    public int Amount => data.Amount;

    public double LastTs => data.LastTs;

    public double AssignTs => data.AssignTs;

    private ClanPvPDefenceSlotDescription Rules => references.ClanPvPDescription.DefenceSlot;

    /// <summary>Items left, the one that is being used up as a fraction.</summary>
    public float GetFuelAmount(double tsNow) => SecondsPerFuel(StackId) is not 0 and var seconds
        ? ClanSharedFormulas.GetDefenceSlotFuelAmount(tsNow, LastTs, AssignTs, Amount, seconds, Rules.FuelFreeTime)
        : 0;

    /// <summary>Seconds until the defender leaves.</summary>
    public int GetRemainingTime(double tsNow) =>
        ClanSharedFormulas.GetDefenceSlotRemainingTime(tsNow, AssignTs, GetFuelAmount(tsNow), SecondsPerFuel(StackId), Rules.FuelFreeTime);

    public bool CheckFuel(IInventoryStack stack) => !stack.GetDescription().IsLegacyClanFood && SecondsPerFuel(stack.Id) > 0;

    /// <summary>Takes as many items out of the cell as the slot has room for; another item than its own would replace that.</summary>
    public IInventoryStack? GetFuelFromCell(IInventoryCell? cell, double tsNow)
    {
        if (cell?.Stack is not { } stack || !CheckFuel(stack))
            return null;

        var room = stack.MaxAmount() - (stack.Id == StackId ? (int)MathF.Ceiling(GetFuelAmount(tsNow)) : 0);
        var amount = Math.Min(room, stack.GetAmount());
        if (amount < 1)
            return null;

        var taken = stack.Clone();
        taken.ChangeAmount(amount - taken.GetAmount());
        FuelCells.Take(cell, amount);
        return taken;
    }

    public void AddFuel(IInventoryStack fuelStack, double tsNow)
    {
        if (!string.IsNullOrEmpty(StackId) && StackId != fuelStack.Id)
            Reset();

        data.StackId = fuelStack.Id;
        (data.Amount, data.LastTs) = BuildingDefenceSlotDescription.CalculateFuel(
            fuelStack.GetAmount(), fuelStack.MaxAmount(), SecondsPerFuel(fuelStack.Id), Rules.FuelFreeTime, tsNow, Amount, LastTs, AssignTs);
        OnChanged?.Invoke(true);
    }

    public void ApplyServerData(string? stackId, int amount, double lastTs, double assignTs)
    {
        if ((stackId, amount, lastTs, assignTs) != (StackId, Amount, LastTs, AssignTs))
            Set(stackId, amount, lastTs, assignTs);
    }

    public void Reset() => Set(null, 0, 0, 0);

    private void Set(string? stackId, int amount, double lastTs, double assignTs)
    {
        (data.StackId, data.Amount, data.LastTs, data.AssignTs) = (stackId, amount, lastTs, assignTs);
        OnChanged?.Invoke(false);
    }

    private float SecondsPerFuel(string? stackId) => Rules.GetSecondsPerFuel(references.InventoryStackStats, stackId);
}
