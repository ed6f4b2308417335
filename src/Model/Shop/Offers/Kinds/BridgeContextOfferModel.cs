/*
 * Finds the bridge's building on a given location by the configured collection, and tells whether
 * a building's collection still lacks something.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes when the player leaves a bridge unfinished.</summary>
[TypeKey<ContextOfferModel>("bridge_offer")]
public sealed class BridgeContextOfferModel(
    BridgeContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    /// <summary>
    /// False without a building or collection, and also when everything is delivered but the
    /// collection isn't completed yet.
    /// </summary>
    public bool CheckCollection(BuildingModel? building) =>
        building?.Collection is { IsCompleted: false } collection && !collection.IsFilled();

    public CollectionBuildingModel? FindCollectionModelOnLocation(LocationModel location) =>
        location.Buildings.FindCollectionModelOnLocation(description.CollectionId);
}
