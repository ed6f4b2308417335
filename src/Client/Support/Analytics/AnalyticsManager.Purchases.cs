/*
 * Reports shop visits, opened product cards, purchases, subscriptions and adverts. Shop events are
 * built with Send, which passes them to the channel; real-money sales also go straight to Adjust
 * and Firebase, which are null without the player's consent. Both sale methods end by sending the
 * paying conversion if IsPayer is still false at that moment. SendAdStart and SendAdResult form a
 * pair: the first starts a performance moment that the second completes under the same key.
 */
using Murvel.Client.Shop;
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Network;

namespace Murvel.Client.Support;

/// <content>What is looked at and bought in the shop, and adverts.</content>
public sealed partial class AnalyticsManager
{
    private const string PreregistrationGift = "transaction_iap_mur_gift_prereg";
    private const string AdMoment = "ad_impression";

    /// <summary>They have paid real money before.</summary>
    public bool IsPayer => _manager.World?.Providers.Transactions.IsPlayerPayer() ?? false;

    public void SendOpenShopProductCard(string? transactionId, ShopV2AnalyticsContext context)
    {
        // Without a player the offer counts as no context offer, and af_content is the pack id.
        // For a context offer ContentOf prefers AnalyticAfContent, so only then can af_content and
        // product_id differ.
        var isContextOffer = _manager.Player?.ContextOffersSystem.IsContextOffer(context.OfferId ?? string.Empty) ?? false;
        Send(
            "view_item", ("af_content", isContextOffer ? AppsflyerAnalytics.ContentOf(context) : context.PackId), ("product_id", context.PackId),
            ("via", context.Via), ("sub_via", context.SubVia), ("offer_id", context.OfferId), ("pack_content", context.PackContent),
            ("payment_id", transactionId), ("offer_reason", context.OfferReason));
    }

    /// <summary>
    /// The list pattern matches only text of at least one character, so an empty via or sub_via
    /// becomes null.
    /// </summary>
    public void SendShopEnterEvent(ShopV2PacksListAnalyticsContext context, string? tabId) =>
        Send(
            "store_visit", ("via", context.Via is [_, ..] via ? via : null), ("sub_via", context.SubVia is [_, ..] subVia ? subVia : null),
            ("place", tabId));

    public void SendBankHud(ShopV2AnalyticsContext? context, string? transactionId, string result, string? error) => Send(
        "bank_hud", ("af_content", context?.PackId), ("result", result), ("pack_content", context?.PackContent), ("payment_id", transactionId),
        ("status", error), ("via", context?.Via), ("sub_via", context?.SubVia));

    /// <param name="sendAfPurchase">False for the web shop, which reports its sales itself.</param>
    public void SendPurchaseAnalytics(StoreProductState purchase, bool sendAfPurchase)
    {
        // This product leaves before every report, so it causes no paying conversion either.
        if (purchase.ProductId == PreregistrationGift)
            return;

        if (sendAfPurchase)
        {
            Channel.SendAppsflyerTransaction(
                purchase.PurchasingProduct, purchase.OrderId, purchase.ProductId, purchase.AnalyticsContext, purchase.Store.StoreType);
        }

        // The channel accepts a sale without a store product, but Adjust and Firebase take their
        // data from it and are skipped when it is null.
        if (purchase.PurchasingProduct is { } product)
        {
            Adjust?.SendPurchaseAnalytics(product, purchase.OrderId);
            Firebase?.SendPurchaseAnalytics(product);
        }

        if (!IsPayer)
            SendPayingConversionEvent();
        // Only a count of exactly 1 sends this extra Firebase event; 0 or 2 sends nothing.
        if (purchase.PurchasingProduct is { } first && new TransactionsCounter(_manager).GetTransactionsCountAtDeviceAccountLevel() == 1)
            Firebase?.SendReorderPurchase(first);
    }

    public void SendSubscriptionAnalytics(StoreProductState purchase, SubscriptionHistoryStatus status)
    {
        // This only logs; the reports below still go out.
        if (_manager.Settings.ConfiguredSocialType == TypeSocial.GPGS && _manager.SubscriptionManager.GetState(purchase.ProductId) is null)
            Stage.Log.Error($"trying to send event for not initialized subscription {purchase.OrderId} [{purchase.ProductId}]");
        // The two statuses form one pattern, so the server switch governs both. Other statuses
        // reach Firebase but not the channel.
        if (!_manager.ServerConfig.DisableAfSubscriptionAnalyticsEvents
            && status is SubscriptionHistoryStatus.Bought or SubscriptionHistoryStatus.Upgraded)
        {
            Channel.SendAppsflyerSubscription(
                purchase.PurchasingProduct, purchase.OrderId, purchase.ProductId, purchase.AnalyticsContext, purchase.Store.StoreType);
        }

        if (!_manager.ServerConfig.DisableFbSubscriptionAnalyticsEvents && purchase.PurchasingProduct is { } product)
            Firebase?.SendSubscriptionAnalytics(product, status);
        if (!IsPayer)
            SendPayingConversionEvent();
    }

    /// <summary>A network pays for an advert that was seen.</summary>
    public void SendAdSuccessImpression(string adNetwork, string instanceName, string adUnit, double revenue)
    {
        // Without consent Firebase is null and nothing is reported, yet the advert model is still
        // marked.
        Firebase?.SendIronsourceAdImpression(adNetwork, instanceName, adUnit, revenue);
        _manager.Player?.AdsSystemModel.SetRewardedRevenueSent();
    }

    public void SendAdStart(string placementId)
    {
        _manager.PerformanceTracker.StartMoment(AdMoment, string.Empty, new Dictionary<string, string> { ["via"] = placementId });
        Send("start_ad", ("via", placementId));
    }

    public void SendAdResult(string status, AdShowResult result, string? offerReason = null)
    {
        // An advert without placement info adds no network fields; status, via and offer_reason
        // are still sent.
        Field[] network = result.PlacementInfo is not { } ad ? [] :
        [
            ("ad_unit", ad.AdUnit), ("ad_segment_name", ad.SegmentName), ("ad_network", ad.AdNetwork), Field.Number("ad_rev", ad.Revenue),
            Field.Number("cum_ad_rev", ad.LifetimeRevenue), ("cpm", ad.ECPM), ("ad_instance_id", ad.InstanceId),
            ("ad_instance_name", ad.InstanceName), ("ad_auction_id", ad.AuctionId),
        ];
        var fields = Collect([("status", status), ("via", result.PlacementId), ("offer_reason", offerReason), .. network]);
        // The moment gets a copy, taken before sending, because the channel then owns the map,
        // adds common fields and may return it to the pool.
        _manager.PerformanceTracker.CompleteMoment(AdMoment, string.Empty, new Dictionary<string, string>(fields));
        Channel.SendAppsFlyerEvent("view_ad", fields);
    }
}
