/*
 * Runs a shed's cycles by the clock. UpdateTo hands the time since LastUpdateTs to Grow again and
 * again; Grow starts a cycle by taking food, advances it, and at its end adds to the pile. Lack of
 * food or room sets a waiting flag that ends this loop, and TryWake clears it at a later update,
 * after AddFood or TryTakeResult has helped. The status is derived from these two flags by
 * UpdateStatus, which must follow each change to them.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>Livestock that eats a portion at the start of each cycle and adds to a pile of one product at its end.</summary>
[TypeKey<BaseWorkbench>("shed")]
public sealed partial class ShedWorkbench : BaseWorkbench
{
    /// <summary>What takes the pile, after the warehouses.</summary>
    private const ContainerType Takers = ContainerType.PlayerInventory | ContainerType.WorkbenchOutput;

    private const string AnalyticsSource = "shed_workbench";

    /// <summary>Seconds; less starts no cycle.</summary>
    private const float MinStep = 0.001f;

    /// <summary>Seconds between two looks at a shed that waits.</summary>
    private const double WaitingPollPeriod = 1;

    private readonly ShedWorkbenchData _data;

    public ShedWorkbench(ShedWorkbenchDescription description, WorkbenchBuildingData buildingData, BuildingModel building, World world)
        : base(description, building, world)
    {
        Description = description;
        WorkbenchShedView = References.WorkbenchShedViews[building.Description.SubType];
        _data = DataOf<ShedWorkbenchData>(buildingData, description);
        // Without a start time, the first update would run cycles for the whole clock reading.
        if (_data.LastUpdateTs <= 0)
            _data.LastUpdateTs = Now;
        UpdateStopReason();
        UpdateStatus();
    }

    public event Action<ShedWorkbenchStatus>? StatusChanged;

    public new ShedWorkbenchDescription Description { get; }

    public WorkbenchShedView WorkbenchShedView { get; }

    public ShedWorkbenchStatus ShedWorkbenchStatus { get; private set; }

    public override IReadOnlyList<CraftQueueItemData> CraftQueue => _data.CraftQueue;

    public override bool HideSourceWorkbenchInRecipeDescription => false;

    public string ResultStackId => Description.Result;

    public int ShedMaxCapacity => Description.ShedMaxCapacity;

    /// <summary>Seconds of one cycle.</summary>
    public int GrowTime => Description.ShedReproductionSpeed;

    public double LastUpdateTs => _data.LastUpdateTs;

    /// <summary>0 between cycles.</summary>
    public int AnimalsGrowing => _data.AnimalsGrowing;

    public int OutputAmount => _data.OutputAmount;

    public float Progress => _data.Progress;

    public bool IsWaitingForFreeSpace => _data.IsWaitingForFreeSpace;

    public bool IsWaitingForFood => _data.IsWaitingForFood;

    private bool IsWaiting => IsWaitingForFreeSpace || IsWaitingForFood;

    private bool HasFreeSpace => OutputAmount < ShedMaxCapacity;

    private InventoryStackDescription Product => References.InventoryStacks[ResultStackId];

    public bool CheckWorkbenchStatus(ShedWorkbenchStatus status) => ShedWorkbenchStatus == status;

    public override bool HasOutput() => OutputAmount > 0;

    public override bool IsProducing() => !IsWaitingForFreeSpace && AnimalsGrowing > 0;

    public float GetTimeToGrowEnd() => Math.Max(GrowTime - Progress, 0);

    public float GetTimeToStatusChange() => GetTimeToGrowEnd();

    /// <summary>What is left of the running cycle; it runs on between updates.</summary>
    public override double GetTimeToFinishCraftQueue() =>
        (float)Math.Max(GetTimeToGrowEnd() - (StopReason == WorkbenchStopReason.None ? Math.Max(Now - LastUpdateTs, 0) : 0), 0);

    /// <summary>
    /// The running cycle's animals are taken off first, and the cycles still needed are rounded up.
    /// With a capacity of 20, a pile of 9, 4 growing and 4 a cycle, 7 / 4 makes 2 more cycles on
    /// top of the rest of this one. A waiting shed gives float.MaxValue, and the food left isn't
    /// considered.
    /// </summary>
    public float GetTimeToFullCapacity() =>
        CheckWorkbenchStatus(ShedWorkbenchStatus.Working)
            ? (MathF.Ceiling((float)(ShedMaxCapacity - AnimalsGrowing - OutputAmount) / Description.ShedReproductionAmount) * GrowTime)
                + (float)GetTimeToFinishCraftQueue()
            : float.MaxValue;

    public float GetGrowingProgress() => GrowTime > 0 ? Math.Clamp(1 - ((float)GetTimeToFinishCraftQueue() / GrowTime), 0, 1) : 1;

    public float GetCapacityPercentage() => OutputAmount * 100f / ShedMaxCapacity;

    public override void AddManualCraftTime(double dt) => WarnNoManualCraft("shed");

    public override bool ShouldUpdateNow()
    {
        // Between cycles there is nothing to wait for, so the next one can start at once.
        double wait = IsWaiting ? WaitingPollPeriod : AnimalsGrowing == 0 ? 0 : GetTimeToGrowEnd();
        return !IsDisabled() && (WasDisabled || Now >= LastUpdateTs + wait);
    }

    /// <summary>While the shed waits its clock stands still, so that time is made up for once it has food and room again.</summary>
    public override void UpdateTo(StorageInventories storageInventories)
    {
        // TryWake goes first because it clears the flags that IsWaiting reads. Returning before
        // LastUpdateTs moves is what saves the waiting time for later. A shed that wasn't waiting
        // goes on, though TryWake gives false.
        if (!TryWake() && IsWaiting)
            return;

        // A disabled shed gets no time, yet its timestamp moves on below, so that time isn't made
        // up for.
        float dt = IsWaiting || IsDisabled() ? 0 : (float)Math.Max(Now - LastUpdateTs, 0);
        _data.LastUpdateTs = Math.Max(Now, LastUpdateTs);
        bool completed = false;
        // Grow lowers dt by what it spends, so one late update can finish several cycles: given
        // food and room, 150 seconds at 60 a cycle finish two and leave the third at 30.
        while (dt >= MinStep && !IsWaiting)
            completed |= Grow(ref dt);

        if (completed)
            CallCraftQueueChanged();
        UpdateStopReason();
        CallChanged();
    }

    public bool CanTakeResult(StorageInventories storageInventories) => HasOutput()
        && storageInventories.StackAmountFreeSpace(Product, Takers | ContainerType.Warehouse, OutputAmount, []) >= OutputAmount;

    /// <summary>Moves the whole pile to where <see cref="CanTakeResult"/> found room for it, or nothing.</summary>
    public bool TryTakeResult(StorageInventories storageInventories)
    {
        if (!CanTakeResult(storageInventories))
            return false;

        foreach (var stack in Product.CreateStacks(World, OutputAmount))
        {
            if (!storageInventories.AddOutput(stack, Takers))
                LogLostOutput(stack);
        }

        // The waiting flag isn't touched here; TryWake sees the new room at the next update.
        _data.OutputAmount = 0;
        AnnounceQueueChange();
        return true;
    }

    /// <returns>Whether a reason to wait has gone.</returns>
    private bool TryWake()
    {
        bool gotSpace = IsWaitingForFreeSpace && HasFreeSpace;
        // A cycle that has begun has already had its portion, so it can go on with an empty
        // trough.
        bool gotFood = IsWaitingForFood && (AnimalsGrowing > 0 || CheckHasFood());
        // Clears a flag only if its own reason has gone; the other may still hold the shed back.
        _data.IsWaitingForFreeSpace &= !gotSpace;
        _data.IsWaitingForFood &= !gotFood;
        UpdateStatus();
        return gotSpace || gotFood;
    }

    /// <summary>Spends time on one cycle at most.</summary>
    /// <returns>Whether the pile grew.</returns>
    private bool Grow(ref float dt)
    {
        // A failed start spends no time, but sets the flag that ends the loop in UpdateTo.
        if (AnimalsGrowing == 0 && !TryStartCycle())
            return false;

        // With 20 lacking and a dt of 50, the cycle ends and 30 stay in dt for the next call.
        float lacking = GetTimeToGrowEnd();
        float spent = Math.Min(dt, lacking);
        _data.Progress += spent;
        dt -= spent;
        if (spent < lacking)
            return false;

        // Read before CompleteCycle, which may fill the pile. With no room at all, the finished
        // cycle keeps its animals and progress, and a later call with nothing lacking completes
        // it.
        bool completes = HasFreeSpace;
        if (completes)
            CompleteCycle();
        // Both flags look ahead to the next cycle, so the status shows a lack as soon as this one
        // ends.
        _data.IsWaitingForFreeSpace = !HasFreeSpace;
        _data.IsWaitingForFood = !CheckHasFood();
        UpdateStatus();
        return completes;
    }

    private bool TryStartCycle()
    {
        if (!CheckHasFood())
        {
            _data.IsWaitingForFood = true;
            UpdateStatus();
            return false;
        }

        // Set before ChangeFood, which raises FeederUpdated, so that listeners find the cycle
        // running.
        _data.AnimalsGrowing = Description.ShedReproductionAmount;
        ChangeFood(-ShedHungerPerTick);
        return true;
    }

    /// <summary>What the pile has no room for is lost.</summary>
    private void CompleteCycle()
    {
        // Kept because AnimalsGrowing is cleared before the last call. With a capacity of 20, a
        // pile of 18 and 4 grown, analytics gets the 2 that were added and the craft event gets 4.
        int grown = AnimalsGrowing;
        int added = Math.Min(grown, ShedMaxCapacity - OutputAmount);
        _data.OutputAmount += added;
        _data.Progress = 0;
        _data.AnimalsGrowing = 0;
        World.Providers.Analytics.SendResourceGained(ResultStackId, added, AnalyticsSource, "workbench", 0, -1, string.Empty);
        World.WorldEventBus.SendCraftCompleted(ResultStackId, grown);
    }

    private void UpdateStatus()
    {
        // Lack of room wins when both flags are set. Working means only that neither is, so a
        // disabled shed can show it too.
        var status = IsWaitingForFreeSpace ? ShedWorkbenchStatus.NoSpace
            : IsWaitingForFood ? ShedWorkbenchStatus.NoFood
            : ShedWorkbenchStatus.Working;
        if (status == ShedWorkbenchStatus)
            return;

        ShedWorkbenchStatus = status;
        StatusChanged?.Invoke(status);
    }
}
