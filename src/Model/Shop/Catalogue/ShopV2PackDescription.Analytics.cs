/*
 * Derives three analytics labels from the pack's main payment; the alternative payment plays no
 * part. Payment kinds with a label of their own are matched first, then the slot's offer label,
 * then a general default.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <content>What analytics call it.</content>
public sealed partial class ShopV2PackDescription
{
    private const string WebShopLabel = "xsolla";

    public string AnalyticAfContent { get; } = node.GetString("analytic_af_content");
    public bool TrackAnalyticAsContextOffer { get; } = node.GetBool("track_analytic_as_context_offer");
    public bool TrackAnalyticsAsFbo { get; } = node.GetBool("track_analytics_as_fbo");

    /// <summary>
    /// Null for other slots, which lets the callers' ?? choose their default.
    /// </summary>
    private string? OfferLabel => Slot.ManageType switch
    {
        ShopV2PackManageType.Context => "coffer",
        ShopV2PackManageType.Personal => "poffer",
        _ => null,
    };

    public string GetAnalyticsSource() => Payment switch
    {
        ShopV2AdsPaymentDescription => "ads",
        ShopV2WebShopPaymentDescription => WebShopLabel,
        ShopV2FreePaymentDescription or ShopV2DailyRewardPaymentDescription => "free",
        _ => "buy",
    };

    /// <summary>
    /// A pack with an ordinary payment in a Context slot gives "buy", "coffer" and "coffer" as
    /// source, sub-source and place; paid by ads, it gives "ads", its placement and
    /// "rewarded_video".
    /// </summary>
    public string GetAnalyticsSubSource() => Payment switch
    {
        ShopV2AdsPaymentDescription ads => ads.AdsPlacement,
        ShopV2WebShopPaymentDescription => WebShopLabel,
        _ => OfferLabel ?? (Type == ShopV2PackType.Builder ? "chest" : "shop"),
    };

    public string GetAnalyticsPlace() => Payment switch
    {
        ShopV2AdsPaymentDescription => "rewarded_video",
        ShopV2WebShopPaymentDescription => WebShopLabel,
        _ => OfferLabel ?? "inapp_purchase",
    };
}
