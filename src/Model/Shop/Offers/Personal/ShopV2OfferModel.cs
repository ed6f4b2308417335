using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>What a pack keeps of the server's offer that filled it.</summary>
public sealed class ShopV2OfferModel(ShopV2OfferData data, string packId, World world)
{
    public ShopV2OfferAnalyticsModel Analytics { get; } = new(data.AnalyticsData, packId, world);
    public string? OfferUid => data.OfferUid;
    public string? OfferId => data.OfferId;
    public string? OfferIdForAfPurchase => data.OfferIdForAfPurchase;

    public void Init(OfferDescription offer, string offerLocation, ServerOfferType offerType)
    {
        (data.OfferUid, data.OfferId, data.OfferIdForAfPurchase) = (offer.OfferUid, offer.OfferId, offer.OfferIdForAfPurchase);
        (data.ShowDiscount, data.Discount) = (offer.ShowDiscount, offer.Discount);
        Analytics.StashOfferAnalytics(offer, offerLocation, offerType);
    }

    /// <summary>The store's product; null for a price that the game doesn't know.</summary>
    public string? GetTransactionId(OfferDescription offer)
    {
        if (offer.ShopV2TransactionId.Length > 0)
            return offer.ShopV2TransactionId;
        return world.References.ServerOfferManager.ServerPriceToShopTransactionGroup.TryGetValue(offer.TransactionId, out string? groupId)
            ? world.References.ShopV2TransactionGroups[groupId].FirstTransaction
            : null;
    }

    /// <summary>None for an offer with an item or a price that the game doesn't know.</summary>
    public List<ShopV2ItemData> BuildItems(OfferDescription offer) =>
        GetTransactionId(offer) is null ? [] : world.References.ServerOfferManager.GenerateOfferContent(offer, world)?.Items ?? [];

    /// <summary>In percent.</summary>
    public int GetDiscount() => data.ShowDiscount ? (int)(data.Discount * 100) : 0;
}
