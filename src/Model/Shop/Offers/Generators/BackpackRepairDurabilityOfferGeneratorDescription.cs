/*
 * Hands over what the offer's model has already settled: the backpack becomes the single item, and
 * the transaction and discount are copied from the model. A model of another kind, or one without
 * a chosen backpack, gives null, so no pack is made.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The repair of the backpack that the offer has chosen.</summary>
[TypeKey<OfferGeneratorDescription>("backpack_repair_durability_offer")]
public sealed class BackpackRepairDurabilityOfferGeneratorDescription(string id, RawNode node, References references)
    : OfferGeneratorDescription(id)
{
    /// <summary>
    /// Found once, when the description is built. GenerateOfferContent doesn't read it.
    /// </summary>
    public BackpackRepairDurabilityPriceTableDescription PriceTable { get; } =
        references.BackpackRepairDurabilityPriceTable[node.GetString("price_table")];

    public override OfferGeneratorResult? GenerateOfferContent(ContextOfferModel contextOffer, World world) =>
        contextOffer is BackpackRepairDurabilityContextOfferModel { BackpackToRepair: { } backpack } offer
            ? new()
            {
                Items = [new ShopV2BackpackRepairDurabilityData { ItemStack = backpack }],
                TransactionId = offer.TransactionId,
                Discount = offer.Discount,
            }
            : null;
}
