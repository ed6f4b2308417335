/*
 * Ties a generator to the collection of one building, which is resolved when the description is
 * built, so a building without a collection fails then and not when an offer is made. Derived
 * classes decide what to sell.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Sells what the collection of one building lacks.</summary>
public abstract class BuilderCollectionBasedOfferGeneratorDescription(string id, RawNode node, References references)
    : OfferGeneratorDescription(id)
{
    public BuildingCollectionDescription CollectionDescription { get; } = ReadCollection(node, references);
    public string CollectionId => CollectionDescription.Id;

    /// <summary>
    /// Null without a location.
    /// </summary>
    public CollectionBuildingModel? FindCollectionModelOnLocation(LocationModel? location) =>
        location?.Buildings.FindCollectionModelOnLocation(CollectionId);

    /// <summary>
    /// Static, because the property initializer calls it before there is an instance to use.
    /// </summary>
    internal static BuildingCollectionDescription ReadCollection(RawNode node, References references) =>
        references.Buildings[node.GetString("collection_id")].Collection
        ?? throw new InvalidDataException($"The building \"{node.GetString("collection_id")}\" has no collection.");
}
