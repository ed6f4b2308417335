using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The rest of a building's collection, at the price that the offer has found.</summary>
[TypeKey<OfferGeneratorDescription>("collection_shop_discount")]
public sealed class CollectionShopDiscountOfferGeneratorDescription(string id, RawNode node) : OfferGeneratorDescription(id)
{
    /// <summary>Only for workbenches that produce by themselves.</summary>
    public bool CheckIdleBehaviour { get; } = node.GetBool("check_idle_behaviour");

    public override OfferGeneratorResult? GenerateOfferContent(ContextOfferModel contextOffer, World world) =>
        contextOffer is CollectionShopDiscountContextOfferModel offer
        && ShopV2BuildingCollectionItemModel.Generate(offer.BuildingInstanceId, world) is { Count: > 0 } items
            ? new() { Items = items, TransactionId = offer.TransactionId, Discount = offer.DiscountPercent }
            : null;
}
