/*
 * Generate lists the missing stacks first and the building's record last, so that Apply finds
 * those stacks in the inbox when the records are applied in that order. The record keeps only an
 * instance id, and generating, querying and applying each look the building up again with
 * GetTargetCollection. Apply waives the wait, then moves stacks from the inbox into the collection
 * through the location's builder console. A building that has since gone leaves Apply with nothing
 * to do.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>
/// Fills a building's collection from the inbox, where the same purchase has just put what it lacks, and waives the wait.
/// </summary>
public sealed class ShopV2BuildingCollectionItemModel(ShopV2BuildingCollectionItemData data, World world) : ShopV2ItemModel(data, world)
{
    public override bool IsVisible => false;

    /// <summary>Its collection lacks items, or there is still a wait to skip.</summary>
    public static bool HasAnythingToBuy(BuildingModel? building) =>
        building?.Collection is { IsCompleted: false } collection
        && !(collection.IsFilled() && (collection.SkipConstructionTime || building.Description.NextTier?.IsInstantConstruction == true));

    /// <summary>
    /// The list is empty if the building is unknown, has no collection or needs nothing. With 5 of
    /// one stack and 2 of another missing, it holds three records: the two stacks, then the
    /// building's own, which must stay behind them.
    /// </summary>
    public static List<ShopV2ItemData> Generate(string? buildingInstanceId, World world)
    {
        var record = new ShopV2BuildingCollectionItemData { BuildingInstanceId = buildingInstanceId };
        return GetTargetCollection(record, world, out _, out var building) is { } collection && HasAnythingToBuy(building)
            ?
            [
                .. ShopV2BuildingCollectionsModel.GetMissingAmounts(collection)
                    .Select(missing => ShopV2StackItemModel.GenerateItem(missing.Key, missing.Value)),
                record,
            ]
            : [];
    }

    /// <summary>In the first loaded location that has the building; it may have no collection.</summary>
    public static BuildingCollection? GetTargetCollection(
        ShopV2BuildingCollectionItemData record, World world, out LocationModel? location, out BuildingModel? building)
    {
        // The loop may run zero times, and an out parameter must be set before the method returns.
        building = null;
        foreach (var candidate in world.GlobalMap.GetLocations())
        {
            if (candidate.Buildings.TryGetBuildingByInstanceId(record.BuildingInstanceId, out building))
            {
                location = candidate;
                return building.Collection;
            }
        }
        location = null;
        return null;
    }

    /// <summary>
    /// Uses the out value and not the returned collection, so a building without a collection is
    /// still found.
    /// </summary>
    public BuildingModel? GetTargetBuilding()
    {
        GetTargetBuildingCollection(out var building);
        return building;
    }

    public BuildingCollection? GetTargetBuildingCollection(out BuildingModel? building) =>
        GetTargetCollection(data, World, out _, out building);

    /// <summary>The seconds that the purchase saves.</summary>
    public int GetUpgradeTime() => GetTargetBuildingCollection(out var building) is null ? 0 : GetUpgradeTime(building);

    /// <summary>The player could fill it from what lies at home.</summary>
    public bool IsEnoughResources() =>
        GetTargetBuildingCollection(out _) is not { IsCompleted: false } collection
        || collection.Description.ShopPackOrder.All(id =>
            collection.GetStackRequiredAmount(id) <= (World.GlobalMap.HomeBuilder?.StorageInventories.StackAmount(id) ?? 0));

    public override void Apply(ShopV2PackDescription? pack)
    {
        if (GetTargetCollection(data, World, out var location, out var building) is not { } collection || location is null || building is null)
            return;
        // Set before the checks below, so the wait is waived even if the collection is complete or
        // the location has no console.
        collection.SetSkipConstructionTime(true);
        if (collection.IsCompleted || World.Providers.BuilderConsole.GetBuilderConsole(location) is not { } console)
            return;
        foreach (var (stackId, lacking) in ShopV2BuildingCollectionsModel.GetMissingAmounts(collection))
        {
            // A foreach variable can't be assigned, so the countdown needs its own copy.
            int missing = lacking;
            // TakeWhile tests the countdown anew before each entry. With 5 lacking and entries of
            // 3 and 4, it takes 3, then 2, and stops there; the other 2 stay in the inbox.
            foreach (var entry in World.Player.ShopInbox.GetStackItems(stackId).TakeWhile(_ => missing > 0))
            {
                int amount = Math.Min(entry.Count, missing);
                console.AddToBuildingCollection(building, stackId, amount, entry.TakeStacksOut(amount));
                World.Providers.Analytics.SendResourceSpendCustom(stackId, collection.Description.Id, amount, "collection", "", null);
                missing -= amount;
            }
        }
    }

    /// <summary>
    /// The cast drops any fraction of a second. No building or no next tier gives 0.
    /// </summary>
    internal static int GetUpgradeTime(BuildingModel? building) =>
        (int)(building?.Description.NextTier?.GetConstructionTime(building.ConstructionTimeReduction) ?? 0);
}
