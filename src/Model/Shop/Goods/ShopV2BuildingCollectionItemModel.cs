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

    public static List<ShopV2ItemData> Generate(string? buildingInstanceId, World world) =>
        Find(buildingInstanceId, world)?.Building is { Collection: { } collection } building && HasAnythingToBuy(building)
            ?
            [
                .. ShopV2BuildingCollectionsModel.GetMissingAmounts(collection)
                    .Select(missing => ShopV2StackItemModel.GenerateItem(missing.Key, missing.Value)),
                new ShopV2BuildingCollectionItemData { BuildingInstanceId = buildingInstanceId },
            ]
            : [];

    public BuildingModel? GetTargetBuilding() => Find(data.BuildingInstanceId, World)?.Building;

    public BuildingCollection? GetTargetBuildingCollection(out BuildingModel? building) => (building = GetTargetBuilding())?.Collection;

    /// <summary>The seconds that the purchase saves.</summary>
    public int GetUpgradeTime() => GetTargetBuildingCollection(out var building) is null ? 0 : GetUpgradeTime(building);

    /// <summary>The player could fill it from what lies at home.</summary>
    public bool IsEnoughResources() =>
        GetTargetBuildingCollection(out _) is not { IsCompleted: false } collection
        || collection.Description.ShopPackOrder.All(id =>
            collection.GetStackRequiredAmount(id) <= (World.GlobalMap.HomeBuilder?.StorageInventories.StackAmount(id) ?? 0));

    public override void Apply(ShopV2PackDescription? pack)
    {
        if (Find(data.BuildingInstanceId, World) is not ({ } location, { Collection: { } collection } building))
            return;
        collection.SetSkipConstructionTime(true);
        if (collection.IsCompleted || World.Providers.BuilderConsole.GetBuilderConsole(location) is not { } console)
            return;
        foreach (var (stackId, lacking) in ShopV2BuildingCollectionsModel.GetMissingAmounts(collection))
        {
            int missing = lacking;
            foreach (var entry in World.Player.ShopInbox.GetStackItems(stackId).TakeWhile(_ => missing > 0))
            {
                int amount = Math.Min(entry.Count, missing);
                console.AddToBuildingCollection(building, stackId, amount, entry.TakeStacksOut(amount));
                World.Providers.Analytics.SendResourceSpendCustom(stackId, collection.Description.Id, amount, "collection", "", null);
                missing -= amount;
            }
        }
    }

    internal static int GetUpgradeTime(BuildingModel? building) =>
        (int)(building?.Description.NextTier?.GetConstructionTime(building.ConstructionTimeReduction) ?? 0);

    private static (LocationModel Location, BuildingModel Building)? Find(string? buildingInstanceId, World world)
    {
        foreach (var location in world.GlobalMap.GetLocations())
        {
            if (location.Buildings.TryGetBuildingByInstanceId(buildingInstanceId, out var building))
                return (location, building);
        }
        return null;
    }
}
