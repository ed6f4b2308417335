/*
 * Adapts the regular workbench to eggs, with a queue that holds a single entry. Output does not go
 * into an inventory: TryMoveOutputStackToInventories opens the egg through the player's pet
 * incubator, then settles the entry and announces the egg. CanOutputToWarehouse therefore depends
 * on room for pets, not on storage.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Support;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>Hatches one egg at a time, without workers. The egg waits in the output cell, and taking it opens it.</summary>
[TypeKey<BaseWorkbench>("incubator")]
public sealed class IncubatorWorkbench(
    IncubatorWorkbenchDescription description, WorkbenchBuildingData data, BuildingModel building, World world)
    : RegularWorkbench(description, data, building, world)
{
    private const string AnalyticsPlace = "incubation";

    private readonly AnalyticsMurvelGainedContext _analyticsContext = AnalyticsMurvelGainedContext.FromIncubation();

    public event Action<PetEggDescription>? OnEggOpened;

    public override int CraftQueueLimit => 1;

    public override string? DialogId => World.Providers.Dialogs.IncubatorDialogId;

    public override bool ShowPushNotifications => true;

    public override bool TickTimerWithoutWorkers => true;

    public override bool HasCustomSkipControl => true;

    protected override bool HasFastCraftOptimization => false;

    /// <summary>
    /// The recipe plays no part: any entry still in the queue blocks the next egg.
    /// </summary>
    public override bool CanAddToQueue(string recipeId) => CraftQueue.Count == 0;

    /// <summary>
    /// Needs a queued entry and a free pet cell. With 10 cells, 9 pets pass and 10 do not.
    /// </summary>
    public override bool CanOutputToWarehouse() =>
        CraftQueue.Count > 0 && World.Player.Pets.Pets is var pets && pets.AllPetsList.Count < pets.GetMaxPetCellsCount();

    public double GetHatchTimeToFinishSeconds() => GetTimeToFinishCraftQueue();

    /// <summary>
    /// Both checks must pass: there is no egg in the output yet, and some hatching time is left to
    /// skip.
    /// </summary>
    public bool CanSkipHatch() => !HasOutput() && GetHatchTimeToFinishSeconds() > 0;

    /// <summary>The window has sold the skip first.</summary>
    public void SkipHatch(Player player, StorageInventories storageInventories) => SkipProduction(player, storageInventories, null, 0);

    protected override bool TryReplaceItemAward(StorageInventories storageInventories, CraftQueueItemData item) => false;

    /// <summary>
    /// While the global VIP is active the time is divided, so 3600 with a denominator of 2 becomes
    /// 1800; otherwise it stays as it is.
    /// </summary>
    protected override float ApplyRecipeCraftTimeModifiers(float craftTime) =>
        World.Player.Vips is { Global.IsActive: true } vips ? craftTime / vips.Bonuses.GetEggCraftTimeDenominator() : craftTime;

    protected override bool TryMoveOutputStackToInventories(
        IInventories inventories, CraftQueueItemData item, IInventoryStack outputStack, bool tryMoveWholeStack)
    {
        // If the egg does not open, returning false here leaves the entry unsettled and raises no
        // event. The target inventories are not used at all.
        if (!World.Player.Pets.PetIncubator.OpenEgg(outputStack, AnalyticsPlace, AnalyticsPlace, out var egg, _analyticsContext))
            return false;

        OnOutputTaken(item);
        OnEggOpened?.Invoke(egg);
        World.WorldEventBus.SendEggOpened(egg);
        return true;
    }
}
