/*
 * Builds the af_purchase event for one-time purchases and subscriptions. Both public senders lead
 * to SendPurchase and differ in one field of their own: a quantity of 1 or the subscription id.
 * The common fields are added here and again on sending, so each purchase moves the event counter
 * by two.
 */
using System.Globalization;
using Murvel.Client.Shop;
using Murvel.Model.Shop;
using Murvel.Model.Support;

namespace Murvel.Client.Support;

/// <content>Purchases with real money.</content>
public sealed partial class AppsflyerAnalytics
{
    /// <summary>What a report of a purchase calls the thing that was bought.</summary>
    public static string? ContentOf(ShopV2AnalyticsContext? context) =>
        string.IsNullOrEmpty(context?.AnalyticAfContent) ? context?.PackId : context.AnalyticAfContent;

    /// <param name="transactionId">The product, as the store knows it.</param>
    public void SendAppsflyerTransaction(
        BrkStoreProduct? product, string orderId, string transactionId, ShopV2AnalyticsContext? context, BrkStoreType storeType) =>
        SendPurchase(product, orderId, transactionId, context, storeType, ("af_quantity", 1));

    /// <inheritdoc cref="SendAppsflyerTransaction"/>
    public void SendAppsflyerSubscription(
        BrkStoreProduct? product, string orderId, string transactionId, ShopV2AnalyticsContext? context, BrkStoreType storeType) =>
        SendPurchase(product, orderId, transactionId, context, storeType, ("af_subscription_id", transactionId));

    /// <summary>A purchase takes a number of its own before it becomes an event, so whoever counts the events finds a gap there.</summary>
    private void SendPurchase(
        BrkStoreProduct? product, string orderId, string transactionId, ShopV2AnalyticsContext? context, BrkStoreType storeType, Field own)
    {
        // Stores without a case get no place, and both RuStore types share one name.
        var place = storeType switch
        {
            BrkStoreType.Xsolla => "xsolla",
            BrkStoreType.Aghanim => "aghanim",
            BrkStoreType.RuStore or BrkStoreType.RuStoreIosWeb => "rustore",
            _ => null,
        };
        // The first-payment flag is read from IsPayer at this moment, so it depends on whether the
        // purchase is already counted there. payment_id and product_id both carry the transaction
        // id. A null product leaves out price, currency and revenue, and revenue uses the
        // invariant culture so that its decimal separator is a point.
        Field[] fields =
        [
            ("af_receipt_id", orderId), Field.Flag("is_first_payment", !_manager.AnalyticsManager.IsPayer),
            ("af_content", ContentOf(context)), ("pack_content", context?.PackContent), ("hard_bought", 0),
            ("in_game_time", _manager.Player?.PlayingTimeTs.ToString(CultureInfo.InvariantCulture)), ("sys_memory", DeviceFacts.MemoryMegabytes),
            ("via", string.IsNullOrEmpty(context?.Via) ? "unknown" : context.Via), ("sub_via", context?.SubVia),
            ("offer_id", context?.OfferIdForAfPurchase), ("payment_id", transactionId), ("product_id", transactionId),
            Field.Positive("ad_offer", context is { IsAdOffer: true } ? 1 : 0), ("offer_reason", context?.OfferReason), ("place", place),
            ("rev_usd_view", product?.LocalizedPriceString), ("af_currency", product?.IsoCurrencyCode),
            ("af_revenue", product?.LocalizedPrice.ToString(CultureInfo.InvariantCulture)), own,
        ];
        // A new map and not one from the pool, though the channel releases it in the same way as
        // others.
        var values = new Dictionary<string, string>();
        foreach (var (key, value) in fields)
            values.AddField(key, value);
        // With the counter at 7, this call takes 7, the call inside SendAppsFlyerEvent takes 8,
        // and the next event gets 9. Removing it would close the gap that marks a purchase.
        AddCommonFields(values);
        SendAppsFlyerEvent("af_purchase", values);
    }
}
