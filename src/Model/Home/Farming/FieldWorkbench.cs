/*
 * Grows a field's crop by the clock. UpdateTo credits the time since LastUpdateTs through Grow,
 * which calls Complete once the recipe's time is reached; SkipProduction goes straight to
 * Complete. The crop's data lives in the first queue entry, and UpdateFieldWorkbenchStatus derives
 * the status from it and raises StatusChanged. Between updates the saved Progress stands still,
 * and GetTimeToFinishCraftQueue takes the elapsed time into account without storing it.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>
/// A field: it holds one crop, which grows by the clock and waits to be harvested. The crop is the one entry of its queue.
/// </summary>
[TypeKey<BaseWorkbench>("field")]
public sealed partial class FieldWorkbench : BaseWorkbench
{
    /// <summary>The share of the growing time in which a crop counts as just sown.</summary>
    private const float GrowingStatusProgress = 0.25f;

    private readonly FieldWorkbenchData _data;

    public FieldWorkbench(FieldWorkbenchDescription description, WorkbenchBuildingData buildingData, BuildingModel building, World world)
        : base(description, building, world)
    {
        Description = description;
        _data = DataOf<FieldWorkbenchData>(buildingData, description);
        // Without a start time, the first update would take the whole clock reading as elapsed
        // time.
        if (_data.LastUpdateTs <= 0)
            _data.LastUpdateTs = Now;
        // Goes before the stop reason and status, so that they aren't worked out from a crop this
        // field doesn't offer.
        _data.CraftQueue.RemoveAll(item => !description.RecipeIds.Contains(item.RecipeId));
        UpdateStopReason();
        UpdateFieldWorkbenchStatus();
    }

    public event Action<FieldWorkbenchStatus>? StatusChanged;

    public new FieldWorkbenchDescription Description { get; }

    public override IReadOnlyList<CraftQueueItemData> CraftQueue => _data.CraftQueue;

    /// <summary>
    /// A stored value that changes only in UpdateFieldWorkbenchStatus, so it can lag behind
    /// GetGrowingProgress, which follows the clock.
    /// </summary>
    public FieldWorkbenchStatus FieldWorkbenchStatus { get; private set; }

    public double LastUpdateTs => _data.LastUpdateTs;

    public CraftQueueItemData? GrowingItem => _data.CraftQueue is [var crop, ..] ? crop : null;

    public bool HasItem => GrowingItem is not null;

    private RecipeDescription? Recipe => GrowingItem is { } crop ? References.Recipes[crop.RecipeId] : null;

    public bool HasAvailableToTakeItem() => GrowingItem is { IsWaitingForFreeSpace: true };

    public override bool HasOutput() => FieldWorkbenchStatus == FieldWorkbenchStatus.Ready;

    public override bool IsProducing() => FieldWorkbenchStatus != FieldWorkbenchStatus.Empty;

    public InventoryStackDescription? GetResultItemStackDescription() =>
        Recipe is { } recipe ? References.InventoryStacks.GetValueOrDefault(recipe.ResultId) : null;

    /// <summary>
    /// Takes the first ingredient for the seed; null for an empty field or a recipe without
    /// ingredients.
    /// </summary>
    public InventoryStackDescription? GetSeedsItemStackDescription() =>
        Recipe?.Ingredients.Keys.FirstOrDefault() is { } seedId ? References.InventoryStacks[seedId] : null;

    public float GetRecipeTime(string? recipeId) => Description.GetRecipeTime(recipeId, World);

    public float GetItemTimeToStatusChange() => TimeUntil(GrowingStatusProgress);

    public float GetItemTimeToCraftEnd() => TimeUntil(1);

    /// <summary>Runs on between updates.</summary>
    public override double GetTimeToFinishCraftQueue()
    {
        // Elapsed time is taken off only if the crop is producing and nothing stops it. With 170
        // seconds left at the last update and 12 gone since, 158 remain.
        bool isGrowing = StopReason == WorkbenchStopReason.None && GrowingItem is { IsProducing: true };
        return (float)Math.Max(GetItemTimeToCraftEnd() - (isGrowing ? Math.Max(Now - LastUpdateTs, 0) : 0), 0);
    }

    /// <summary>From 0 to 1.</summary>
    public float GetGrowingProgress() => GrowingItem switch
    {
        null => 0,
        { IsWaitingForFreeSpace: false } crop when GetRecipeTime(crop.RecipeId) is var time and > 0 =>
            Math.Clamp(1 - ((float)GetTimeToFinishCraftQueue() / time), 0, 1),
        _ => 1,
    };

    public override bool ShouldUpdateNow()
    {
        bool isDisabled = IsDisabled();
        // A field that is enabled again updates at once, even when it is empty.
        if (!isDisabled && WasDisabled)
            return true;
        if (GrowingItem is not { } crop)
            return false;
        // UpdateTo sets IsProducing to the opposite of IsDisabled, so equal values mean that the
        // flag is out of date.
        if (crop.IsProducing == isDisabled)
            return true;

        // Waits for the next change of status: a 200-second crop is due at 50 seconds, then at
        // 200. At exactly 50 it still counts as just sown, so the wait stays 0 until an update
        // carries it past the mark.
        float wait = FieldWorkbenchStatus == FieldWorkbenchStatus.Growing ? GetItemTimeToCraftEnd() : GetItemTimeToStatusChange();
        return crop is { IsWaitingForFreeSpace: false, IsProducing: true } && Now >= LastUpdateTs + wait;
    }

    public override void UpdateTo(StorageInventories storageInventories)
    {
        RefillDeposit();
        float dt = (float)Math.Max(Now - LastUpdateTs, 0);
        // Moves on before Grow, since the progress behind the status adds the time since
        // LastUpdateTs; the same seconds would otherwise count twice. A clock that has gone back
        // gives a dt of 0 and leaves the timestamp alone.
        _data.LastUpdateTs = Math.Max(Now, LastUpdateTs);
        if (GrowingItem is { } crop)
        {
            // The flag left by the previous update decides whether the elapsed time counts; the
            // next line sets it for the time to come.
            bool ripened = crop is { IsProducing: true, IsWaitingForFreeSpace: false } && dt > 0 && Grow(crop, dt);
            crop.IsProducing = !IsDisabled();
            if (ripened)
                CallCraftQueueChanged();
        }

        UpdateStopReason();
        CallChanged();
    }

    public override void AddManualCraftTime(double dt) => WarnNoManualCraft("field");

    public override bool CanSkipProduction() => FieldWorkbenchStatus is FieldWorkbenchStatus.JustSown or FieldWorkbenchStatus.Growing;

    public override DonutTimeCoinDefinitionDescription GetSkipProductionPrice(Player player) => Description.WorkbenchSkipPrice;

    public override float GetTimeToFinishSkipProduction() => (float)GetTimeToFinishCraftQueue();

    public override void SkipProduction(Player player, StorageInventories storageInventories, CoinDefinitionDescription? price, int seconds)
    {
        // Does nothing for an empty field or a ripe crop, so a repeated call doesn't complete the
        // same crop again.
        if (GrowingItem is not { IsWaitingForFreeSpace: false } crop)
            return;

        World.Tutorial.ProductionSkipped = true;
        SetSkipContext(crop, price, seconds);
        // Progress is left as it is, because a crop is ripe by its IsWaitingForFreeSpace flag and
        // not by its progress.
        Complete(crop);
        AnnounceQueueChange();
    }

    /// <summary>
    /// The ripe case must come first, as a ripe crop also matches the second arm. NoRecipe is left
    /// for an empty field, or an entry with neither progress nor amount.
    /// </summary>
    protected override WorkbenchStopReason GetProductionStopReason() => GrowingItem switch
    {
        { IsWaitingForFreeSpace: true } => WorkbenchStopReason.WaitingForCollect,
        { Progress: > 0 } or { Amount: not 0 } => WorkbenchStopReason.None,
        _ => WorkbenchStopReason.NoRecipe,
    };

    private static void SetSkipContext(CraftQueueItemData item, CoinDefinitionDescription? price, int seconds) =>
        (item.SkipCoinId, item.SkipSeconds) = (price?.Id, seconds);

    /// <summary>
    /// Counts from the saved Progress and not from the clock. For a 200-second recipe at Progress
    /// 30, a share of 0.25 gives 50 - 30 = 20 and a share of 1 gives 170; past the mark it is 0.
    /// </summary>
    private float TimeUntil(float share) =>
        GrowingItem is { } crop ? Math.Max((GetRecipeTime(crop.RecipeId) * share) - crop.Progress, 0) : 0;

    /// <summary>The deposit is bookkeeping in the save: how much the field can have yielded since its last refill.</summary>
    private void RefillDeposit()
    {
        if (Now < _data.DepositUpdateTs + Description.MinCraftTime)
            return;

        _data.DepositUpdateTs = Now;
        // Raises the deposit to one largest harvest instead of adding to it: with a maximum of 30,
        // -7 becomes 30, and so does 20.
        _data.Deposit = Math.Max(_data.Deposit, Description.MaxResultAmount);
    }

    /// <returns>Whether the crop is ripe now.</returns>
    private bool Grow(CraftQueueItemData crop, float dt)
    {
        // Read before Progress changes, as it both caps the step and decides ripeness. With 20
        // lacking and a dt of 35, Progress gains 20 and the crop completes; the other 15 are
        // dropped.
        float lacking = GetItemTimeToCraftEnd();
        crop.Progress += Math.Min(dt, lacking);
        UpdateFieldWorkbenchStatus();
        if (dt < lacking && crop.Amount != 0)
            return false;

        Complete(crop);
        return true;
    }

    private void Complete(CraftQueueItemData crop)
    {
        // Set before the status is worked out, which turns to Ready by this flag.
        crop.IsWaitingForFreeSpace = true;
        UpdateFieldWorkbenchStatus();
        World.WorldEventBus.SendCraftCompleted(References.Recipes[crop.RecipeId].Id, crop.Amount);
    }

    private void UpdateFieldWorkbenchStatus()
    {
        // Ready is tested before progress, because a ripe crop has a progress of 1 and would pass
        // for Growing.
        var status = !HasItem ? FieldWorkbenchStatus.Empty
            : HasAvailableToTakeItem() ? FieldWorkbenchStatus.Ready
            : GetGrowingProgress() <= GrowingStatusProgress ? FieldWorkbenchStatus.JustSown
            : FieldWorkbenchStatus.Growing;
        if (status == FieldWorkbenchStatus)
            return;

        // Stored before the event, so that listeners who read the property find the new status.
        FieldWorkbenchStatus = status;
        StatusChanged?.Invoke(status);
    }
}
