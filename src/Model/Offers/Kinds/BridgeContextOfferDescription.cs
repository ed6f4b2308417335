/*
 * Ties an offer to one building collection, which is resolved through the references while the
 * description is being built.
 */
namespace Murvel.Model.Offers.Kinds;

/// <summary>The bridge that an offer is about.</summary>
[TypeKey<ContextOfferDescription>("bridge_offer")]
public sealed class BridgeContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    /// <summary>
    /// Uses the same reader as the builder collection offers, so both take the same node layout.
    /// </summary>
    public BuildingCollectionDescription CollectionDescription { get; } =
        BuilderCollectionBasedOfferGeneratorDescription.ReadCollection(node.GetNode("bridge"), references);

    public string CollectionId => CollectionDescription.Id;
}
