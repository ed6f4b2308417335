using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Items;

/// <summary>Restores one worn item for a payment, and then rests for a while. What lies in his two slots is saved.</summary>
public sealed class GunsmithModel
{
    private const string InventoryKey = "gunsmith";

    private readonly GunsmithData _data;
    private readonly World _world;
    private readonly IInventoryCell _priceCell;
    private readonly IInventoryCell _resultCell;

    public GunsmithModel(GunsmithData data, PersistentInventoriesModel persistentInventories, World world)
    {
        _data = data;
        _world = world;
        Description = world.References.GunsmithDescription;
        Inventories = persistentInventories.GetOrCreateInventories(InventoryKey, Description.Inventories);
        Inventories.InventoryChanged += _ => CallChanged();
        _priceCell = Inventories.InventoryParts[0].Cells[0];
        _resultCell = Inventories.InventoryParts[0].Cells[1];
    }

    public event Action? OnChange;

    public GunsmithDescription Description { get; }
    public IInventories Inventories { get; }

    public bool IsCoodown(double now) => now < _data.LastTs + Description.CooldownTs;

    public IInventoryStack? GetResultStack() => _resultCell.Stack;

    public IInventoryStack? GetPriceStack() => _priceCell.Stack;

    /// <summary>Whether there is an item in the repair slot, repaired or not.</summary>
    public bool HasResult() => !_resultCell.IsEmpty();

    public bool IsResultRepaired() => _resultCell.Stack is DurabilityInventoryStack { NormalizedDurability: 1 };

    public int GetRepairPrice() =>
        _resultCell.Stack is { } item ? Description.PriceAmount.GetValueOrDefault(item.GetDescription().Rarity) : 0;

    public int GetCurrentPriceAmount() => _priceCell.Stack?.GetAmount() ?? 0;

    public bool IsPriceComplete() => HasResult() && !_priceCell.IsEmpty() && GetCurrentPriceAmount() >= GetRepairPrice();

    public bool CanDrop(IInventoryStack? stack, IInventoryCell target) =>
        (target == _priceCell || target == _resultCell) && CanDrop(stack, target == _priceCell);

    public bool CanDrop(IInventoryStack? stack, bool isPriceSlot)
    {
        if (stack is null)
            return false;
        if (isPriceSlot && stack == _priceCell.Stack)
            return true;
        if (IsCoodown(_world.TsNow.Now))
            return false;

        return isPriceSlot ? HasResult() && stack.Id == Description.PriceStack : stack is DurabilityInventoryStack;
    }

    /// <summary>Makes the item as good as new, if its price lies beside it.</summary>
    public bool Repair(double now)
    {
        if (!IsPriceComplete() || GetResultStack() is not { } worn)
            return false;

        Report(worn);

        // First, so that whoever hears of the changes below finds him resting.
        _data.LastTs = now;
        _priceCell.Stack?.ChangeAmount(-GetRepairPrice());
        if (GetCurrentPriceAmount() == 0)
            _priceCell.Remove();
        if (_resultCell.Stack is DurabilityInventoryStack item)
            item.ChangeDurability(item.MaxDurability);
        return true;
    }

    /// <summary>Gives back what lies in the price slot beyond the price.</summary>
    /// <param name="from">Where the payment came from; it may hold the rest of the same stack.</param>
    public void ReturnChange(IInventoryCell from)
    {
        if (GetPriceStack() is not { } paid || paid.GetAmount() - GetRepairPrice() is not (> 0 and var excess) || excess == paid.GetAmount())
            return;

        var change = paid.Clone().WithAmount(excess);
        if (from.Stack is not { } rest)
        {
            from.Add(change);
            paid.ChangeAmount(-excess);
        }
        else if (rest.CheckMerge(change))
        {
            rest.Merge(change);
            paid.ChangeAmount(change.GetAmount() - excess);
        }
    }

    /// <summary>The item stays where it is if there is no room for it.</summary>
    public void TakeResult(IInventories playerInventories)
    {
        if (_resultCell.Stack is { } item && playerInventories.Add(item))
            _resultCell.Remove();
    }

    public void CallChanged() => OnChange?.Invoke();

    private void Report(IInventoryStack worn)
    {
        var analytics = _world.Providers.Analytics;
        analytics.SendResourceSpend(Description.PriceStack, worn.Id, GetRepairPrice(), "repair", InventoryKey);
        analytics.SendResourceSpend(worn.Id, worn.Id, worn.GetAmount(), "repair", InventoryKey, (worn as DurabilityInventoryStack)?.Rating?.Id);
        analytics.SendResourceGained(worn, worn.GetAmount(), "repair", InventoryKey);
    }
}
