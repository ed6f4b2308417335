/*
 * Adds to the common offer settings the ids of the shop slots in question, read once at
 * construction.
 */
namespace Murvel.Model.Offers.Kinds;

/// <summary>The slots whose packs are offered again.</summary>
[TypeKey<ContextOfferDescription>("abandoned_cart_offer")]
public sealed class AbandonedCartContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    /// <summary>
    /// Holds only ids, so a reader must look up the slot descriptions itself.
    /// </summary>
    public IReadOnlyList<string> SlotIds { get; } = node.GetIds<ShopV2SlotDescription>("slot_ids");
}
