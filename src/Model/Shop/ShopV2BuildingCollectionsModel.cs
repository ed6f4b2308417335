using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Model.Shop;

/// <summary>Finds the store product that completes a building's collection.</summary>
public sealed class ShopV2BuildingCollectionsModel(World world)
{
    /// <summary>What a collection still lacks, by item id.</summary>
    public static List<KeyValuePair<string, int>> GetMissingAmounts(BuildingCollection collection) =>
    [
        .. collection.Description.Collections.Keys
            .Select(id => KeyValuePair.Create(id, collection.GetStackRequiredAmount(id)))
            .Where(missing => missing.Value > 0),
    ];

    /// <param name="collection">Without one, the building's own.</param>
    public string? CalculateCollectionTransactionId(BuildingModel? building, BuildingCollection? collection = null) =>
        (collection ?? building?.Collection) is { } target ? Calculate(GetMissingAmounts(target), building?.Description) : null;

    /// <summary>For a collection that hasn't been begun.</summary>
    public string? CalculateCollectionTransactionId(BuildingDescription building) =>
        building.Collection is { CollectionShop: true, Collections.Count: > 0 } collection
            ? Calculate(collection.Collections, building)
            : null;

    private string? Calculate(IEnumerable<KeyValuePair<string, int>> amounts, BuildingDescription? building) =>
        world.References.ShopV2BuildingCollections.CalculateCollectionTransactionId(
            amounts, building?.NextTier?.Construction?.Time ?? 0, world.References);
}
