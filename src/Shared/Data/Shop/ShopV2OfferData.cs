/*
 * Describes one offer by its ids and discount, and keeps the analytics taken for it.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ShopV2OfferData
{
    [JsonName("offer_id")] public string? OfferId;
    [JsonName("offer_id_for_af_purchase")] public string? OfferIdForAfPurchase;
    [JsonName("offer_uid")] public string? OfferUid;
    /// <summary>
    /// Separate from Discount, so a discount can be present without being shown.
    /// </summary>
    [JsonName("discount_shown")] public bool ShowDiscount;

    /// <summary>As a fraction.</summary>
    [JsonName("discount")] public float Discount;

    [JsonName("analytics_data")] public ShopV2OfferAnalyticsData AnalyticsData = new();
}
