using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The slots whose packs are offered again.</summary>
// Unused: the trials that it belongs to are over, so it could never come.
[TypeKey<ContextOfferDescription>("abandoned_cart_offer")]
public sealed class AbandonedCartContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    public IReadOnlyList<string> SlotIds { get; } = node.GetIds<ShopV2SlotDescription>("slot_ids");
}
