using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;

namespace Murvel.Model.Company;

/// <summary>The fuel, uses and amount of what a member can do at a module.</summary>
[TypeFamily(typeof(BuildingActiveBonusDescription), typeof(BuildingActiveBonusData), typeof(World))]
public abstract class BuildingActiveBonusModel(BuildingActiveBonusDescription description, BuildingActiveBonusData data, World world)
{
    /// <summary>Seconds after local midnight at which a day of uses begins.</summary>
    private const double UpdateTimerOffset = 3 * 3600;

    public event Action? OnFuelChanged;

    public event Action? OnUsesChanged;

    public event Action? OnAmountChanged;

    public BuildingActiveBonusDescription Description { get; } = description;

    /// <summary>On the day of the last use.</summary>
    public int UsesCount => Data.Used;

    public bool FuelIsTicking => Data.FuelIsTicking;

    public double Amount
    {
        get => Data.Amount;
        set => Data.Amount = value;
    }

    protected BuildingActiveBonusData Data { get; } = data;

    protected World World { get; } = world;

    /// <summary>It could be used now.</summary>
    public virtual bool IsActive()
    {
        var now = World.TsNow.Now;
        return Description.ActivationUsesFuel
            ? GetAmountAsTickingFuel(now) < Description.MaxAmount && GetFuelAmount(now) >= Description.FuelPrice
            : GetRemainingUses(now) > 0 && GetFuelAmount(now) > 0 && FuelIsTicking;
    }

    /// <summary>The player is offered to use it at all.</summary>
    public virtual bool CanTakeBonus() => true;

    /// <summary>Counts a use; kinds do their work first.</summary>
    public virtual void ApplyBonus(BuildingModel building, BuildingModuleModel module)
    {
        var now = World.TsNow.Now;
        Data.Used = (NeedToResetUses(now) ? 0 : Data.Used) + 1;
        Data.LastUseTs = now;
        OnUsesChanged?.Invoke();
    }

    /// <summary>What a use would give now.</summary>
    public virtual int GetFactApplyAmount() => 0;

    public virtual string GetFactApplyAmountStr() => GetFactApplyAmount().ToStringLookup();

    /// <summary>The player has taken what had accumulated.</summary>
    public virtual void Empty() => Amount = 0;

    public int GetFuelAmount(double tsNow) => Description.GetFuelAmount(tsNow, Data.LastFuelTs, Data.FuelAmount, FuelIsTicking);

    public int GetAmountAsTickingFuel(double tsNow) => Math.Max(0, (int)Amount - Description.CalculateFuelSpend(tsNow, Data.LastFuelTs));

    /// <summary>Seconds.</summary>
    public int GetRemainingFuelTime(double tsNow) => SecondsLeft(Data.FuelAmount, FuelIsTicking ? tsNow - Data.LastFuelTs : 0);

    /// <summary>Seconds.</summary>
    public int GetRemainingAmountTime(double tsNow) => SecondsLeft(Amount, tsNow - Data.LastFuelTs);

    public int GetRemainingUses(double tsNow) => Math.Max(0, Description.UsesPerDay - (NeedToResetUses(tsNow) ? 0 : Data.Used));

    public bool NeedToResetUses(double tsNow) => TsNow.GetDaysSince(tsNow, Data.LastUseTs, UpdateTimerOffset) > 0;

    /// <summary>Seconds.</summary>
    public double GetTimerToResetUses(double tsNow) => TsNow.GetTimeToNextDailyUpdate(tsNow, Data.LastUseTs, UpdateTimerOffset);

    /// <summary>Takes as much fuel out of the cell as there is room for, and tells how much that was.</summary>
    public int GetFuelFromCell(IInventoryCell? cell, double tsNow)
    {
        if (cell?.Stack is not { } stack || stack.Id != Description.FuelStackId)
            return 0;

        var amount = Math.Clamp(Description.FuelAmountMax - GetFuelAmount(tsNow), 0, stack.GetAmount());
        if (amount > 0)
            FuelCells.Take(cell, amount);
        return amount;
    }

    /// <summary>Takes as much fuel out of the storage as there is room for.</summary>
    /// <param name="removed">Receives what was taken, to give back if the server refuses it.</param>
    public int GetFuelFromStorage(StorageInventories storage, double tsNow, List<IInventoryStack> removed)
    {
        var amount = Math.Clamp(Description.FuelAmountMax - GetFuelAmount(tsNow), 0, storage.StackAmount(Description.FuelStackId));
        if (amount > 0)
            storage.RemoveStackAmount(Description.FuelStackId, amount, allowPayFromInbox: false, removed);
        return amount;
    }

    public void AddFuel(int amount, double tsNow)
    {
        var current = GetFuelAmount(tsNow);
        Data.FuelAmount = Math.Min(current + amount, Description.FuelAmountMax);
        if (!Description.ActivationUsesFuel)
        {
            Data.LastFuelTs = tsNow;
            Data.FuelIsTicking = Data.FuelAmount >= Description.FuelAmountMin || current != 0 && FuelIsTicking;
        }

        OnFuelChanged?.Invoke();
    }

    /// <summary>Pays the price in fuel for more of the amount. One that has burnt out begins anew.</summary>
    public void AddFuelToAmount(double tsNow)
    {
        var current = GetFuelAmount(tsNow);
        if (current < Description.FuelPrice)
            return;

        Data.FuelAmount = current - Description.FuelPrice;
        if (GetAmountAsTickingFuel(tsNow) > 0)
            Amount += Description.Amount;
        else
            (Data.LastFuelTs, Amount) = (tsNow, Description.Amount);
        OnFuelChanged?.Invoke();
        OnAmountChanged?.Invoke();
    }

    /// <summary>The server's clock may differ from ours by a second without that being a change.</summary>
    public void ApplyServerData(int fuelAmount, double lastFuelTs, bool fuelIsTicking, double amount)
    {
        if (Math.Abs(lastFuelTs - Data.LastFuelTs) > 1 || fuelAmount != Data.FuelAmount || fuelIsTicking != FuelIsTicking)
        {
            (Data.FuelAmount, Data.LastFuelTs, Data.FuelIsTicking) = (fuelAmount, lastFuelTs, fuelIsTicking);
            OnFuelChanged?.Invoke();
        }

        if (amount == Amount)
            return;

        Amount = amount;
        OnAmountChanged?.Invoke();
    }

    private int SecondsLeft(double units, double secondsBurnt) => (int)((units - Description.UnitsIn(secondsBurnt)) * Description.SecondsPerFuel);
}
