/*
 * Resolves the bridge's collection from the node's bridge section at construction, with the same
 * reader that the collection-based generators use, so that the model can find its building by id.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The bridge that an offer is about.</summary>
[TypeKey<ContextOfferDescription>("bridge_offer")]
public sealed class BridgeContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    public BuildingCollectionDescription CollectionDescription { get; } =
        BuilderCollectionBasedOfferGeneratorDescription.ReadCollection(node.GetNode("bridge"), references);

    public string CollectionId => CollectionDescription.Id;
}
