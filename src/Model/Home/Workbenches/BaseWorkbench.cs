using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>
/// Something that produces over time. It has no timer: its owner asks <see cref="ShouldUpdateNow"/> and calls <see cref="UpdateTo"/>.
/// </summary>
[TypeFamily(typeof(WorkbenchDescription), typeof(WorkbenchBuildingData), typeof(BuildingModel), typeof(World))]
public abstract class BaseWorkbench(WorkbenchDescription description, BuildingModel building, World world) : Entity(description.Id)
{
    private WorkbenchStopReason _stopReason;

    public event Action<BaseWorkbench>? Changed;

    public event Action<BaseWorkbench>? CraftQueueChanged;

    public event Action<BaseWorkbench>? AutoRepeatChanged;

    public event Action<BaseWorkbench>? StopReasonChanged;

    public WorkbenchDescription Description => description;

    /// <summary>While the building creates its workbench, only what all buildings have is ready.</summary>
    public BuildingModel Building => building;

    public References References => world.References;

    public virtual IInventories? OutputInventories => null;

    public virtual IInventories? AugmentationInventories => null;

    public virtual WorkbenchAugmentations? WorkbenchAugmentations => null;

    public abstract IReadOnlyList<CraftQueueItemData> CraftQueue { get; }

    /// <summary>As it was at the last update or command.</summary>
    public WorkbenchStopReason StopReason => _stopReason;

    /// <summary>The window that opens for it.</summary>
    public virtual string? DialogId => world.Providers.Dialogs.CraftDialogId;

    public virtual bool ShowPushNotifications => false;

    public virtual bool HideSourceWorkbenchInRecipeDescription => true;

    public virtual bool TickTimerWithoutWorkers => false;

    public virtual bool ForceShowCraftTimer => false;

    /// <summary>Its window has a skip button of its own.</summary>
    public virtual bool HasCustomSkipControl => false;

    protected World World => world;

    protected double Now => world.TsNow.Now;

    /// <summary>The last update found the building broken or under construction.</summary>
    protected bool WasDisabled => _stopReason is WorkbenchStopReason.Broken or WorkbenchStopReason.UnderConstruction;

    public bool IsDisabled() => building.IsBroken || building.IsUnderConstruction();

    /// <summary>A cheap poll: whether <see cref="UpdateTo"/> has anything to do.</summary>
    public abstract bool ShouldUpdateNow();

    /// <summary>Advances production to now.</summary>
    public abstract void UpdateTo(StorageInventories storageInventories);

    /// <summary>Adds seconds of a worker's work.</summary>
    public abstract void AddManualCraftTime(double dt);

    public abstract bool HasOutput();

    public abstract bool IsProducing();

    /// <summary>Seconds.</summary>
    public abstract double GetTimeToFinishCraftQueue();

    public string? GetFirstItemRecipeId() => CraftQueue is [var first, ..] ? first.RecipeId : null;

    public virtual bool CanAddToQueue(string recipeId) => false;

    /// <summary>Pays for a unit and queues it. The caller has checked the price and <see cref="CanAddToQueue"/>.</summary>
    public virtual void AddToCraftQueue(StorageInventories storageInventories, string recipeId, float discount = 0)
    {
    }

    public virtual bool NeedsCraftTimer() => CraftQueue.Count > 0 || HasOutput();

    public virtual bool IsAutoRepeatQueue() => false;

    public virtual void PingAutoRepeat(StorageInventories storageInventories)
    {
    }

    public virtual bool CanSkipProduction() => false;

    /// <summary>Tells the entry that a skip would finish from any other.</summary>
    public int GetSkipProductionItemHash() => CraftQueue is [var first, ..] ? first.GetHashCode() : 0;

    public virtual DonutTimeCoinDefinitionDescription? GetSkipProductionPrice(Player player) => null;

    public virtual float GetTimeToFinishSkipProduction() => 0;

    public int GetSkipProductionPriceAmount(Player player)
    {
        if (GetSkipProductionPrice(player) is not { } price)
            return 0;

        price.CheckTime((uint)GetTimeToFinishSkipProduction(), player, out var state);
        return state.Price;
    }

    /// <summary>Finishes the first entry at once. The caller has charged the price.</summary>
    public virtual void SkipProduction(Player player, StorageInventories storageInventories, CoinDefinitionDescription? price, int seconds)
    {
    }

    /// <summary>While a collector is set, results and payments are summed up in it instead of being reported one by one.</summary>
    public virtual void SetUpdateInfoCollector(WorkbenchUpdateInfoCollector? collector)
    {
    }

    public virtual void SetElectricityUnavailable(bool unavailable)
    {
    }

    public virtual int GetCurrentRecipePowerConsumption() => 0;

    public virtual bool ShouldAssignWorkers() => false;

    public virtual int CalculateAdditionalCraftPriority() => 0;

    /// <summary>Grows as the warehouses run out of its product.</summary>
    public virtual int CalculateDeficitPriority() => 0;

    public virtual float CalculateFirstItemTimeToCraftEnd() => 0;

    public virtual int GetFirstItemVacantStackAmount() => 0;

    public virtual float GetFirstItemRecipeTime() => 0;

    public void CallChanged() => Changed?.Invoke(this);

    public void CallCraftQueueChanged()
    {
        CraftQueueChanged?.Invoke(this);
        world.WorldEventBus.SendCraftQueueChanged();
    }

    public void CallStopReasonChanged() => StopReasonChanged?.Invoke(this);

    public void CallAutoRepeatChanged() => AutoRepeatChanged?.Invoke(this);

    /// <summary>The saved record of the workbench; a building that has none of the right kind gets a new one.</summary>
    protected static T DataOf<T>(WorkbenchBuildingData buildingData, WorkbenchDescription description)
        where T : WorkbenchData
    {
        if (buildingData.Workbench is not T)
        {
            buildingData.Workbench = DataFactory.CreateWorkbenchData(description.Type);
            buildingData.Workbench.AutoRepeat = description.IdleBehaviour;
        }

        return (T)buildingData.Workbench;
    }

    /// <summary>Why it stands still although its building is usable.</summary>
    protected virtual WorkbenchStopReason GetProductionStopReason() => WorkbenchStopReason.None;

    protected void UpdateStopReason()
    {
        var reason = GetCurrentStopReason();
        if (reason == _stopReason)
            return;

        _stopReason = reason;
        CallStopReasonChanged();
    }

    protected void AnnounceQueueChange()
    {
        UpdateStopReason();
        CallCraftQueueChanged();
        CallChanged();
    }

    protected static void LogLostOutput(IInventoryStack stack) =>
        GameLog.Error($"Could not fit workbench output {stack.Id} x{stack.GetAmount()}");

    protected void WarnNoManualCraft(string kind) =>
        GameLog.Warning($"workbench '{Id}' 'manual_craft' is not supported for {kind} workbench. AddManualCraftTime operation failed");

    private WorkbenchStopReason GetCurrentStopReason() =>
        building.IsBroken ? WorkbenchStopReason.Broken
        : building.IsUnderConstruction() ? WorkbenchStopReason.UnderConstruction
        : GetProductionStopReason();
}
