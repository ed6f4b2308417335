/*
 * Carries where a purchase came from, so that it can be reported later. ShopV2IntentData stores it
 * beside the items, and it starts with null strings and a false ad flag.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ShopV2AnalyticsContextData
{
    [JsonName("pack_id")] public string? PackId;
    [JsonName("via")] public string? Via;
    [JsonName("sub_via")] public string? SubVia;
    [JsonName("offer_id")] public string? OfferId;
    [JsonName("offer_id_for_af_purchase")] public string? OfferIdForAfPurchase;
    [JsonName("offer_reason")] public string? OfferReason;
    [JsonName("is_ad_offer")] public bool IsAdOffer;
    [JsonName("analytic_af_content")] public string? AnalyticAfContent;
}
