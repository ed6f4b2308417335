/*
 * Carries the origin of a purchase, the offer behind it and its items through a payment. A fresh
 * context is built from a pack, and StashPackContentBeforePay adds the items as text when the
 * payment starts. GetDataForIntent copies the fields for saving, and the constructor that takes an
 * intent builds the context again from them.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Where a purchase began and what it held; it travels with the payment and is saved with the intent.</summary>
public sealed class ShopV2AnalyticsContext
{
    public ShopV2AnalyticsContext(string? via, string? subVia, ShopV2PackModel pack, bool isAdOffer = false)
    {
        (Via, SubVia, IsAdOffer) = (via, subVia, isAdOffer);
        PackId = pack.Description.Id;
        AnalyticAfContent = pack.Description.AnalyticAfContent;
        // A pack tracked as a context offer reports its own id as the offer, even if it has an
        // offer too. Otherwise the offer, if there is one, gives both ids and replaces the pack's
        // analytic content.
        if (pack.Description.TrackAnalyticAsContextOffer)
            OfferId = OfferIdForAfPurchase = PackId;
        else if (pack.Offer is { } offer)
            (OfferId, OfferIdForAfPurchase, AnalyticAfContent) =
                (offer.OfferId, offer.OfferIdForAfPurchase, offer.Analytics.AnalyticAfContent);
    }

    public ShopV2AnalyticsContext(string? via, string? subVia, ShopV2PackModel pack, string? analyticAfContent) : this(via, subVia, pack) =>
        AnalyticAfContent = analyticAfContent;

    public ShopV2AnalyticsContext(ShopV2IntentData intent, World world)
    {
        var saved = intent.AnalyticsContext;
        (PackId, Via, SubVia, IsAdOffer) = (saved.PackId, saved.Via, saved.SubVia, saved.IsAdOffer);
        (OfferId, OfferIdForAfPurchase, OfferReason) = (saved.OfferId, saved.OfferIdForAfPurchase, saved.OfferReason);
        AnalyticAfContent = saved.AnalyticAfContent;
        // The content isn't among the saved fields, so it is written again from the intent's
        // items; without this it would stay null after a reload.
        StashPackContentBeforePay(intent.Items, world);
    }

    public string? PackId { get; }
    public string? Via { get; }
    public string? SubVia { get; }
    public string? OfferId { get; }
    public string? OfferIdForAfPurchase { get; }
    public string? AnalyticAfContent { get; }

    /// <summary>The pack was offered in place of an advert.</summary>
    public bool IsAdOffer { get; }

    public string? OfferReason { get; private set; }
    public bool HasOfferReason => !string.IsNullOrEmpty(OfferReason);

    /// <summary>The items as JSON.</summary>
    public string? PackContent { get; private set; }

    /// <summary>The items as a save writes them, each with its rating if it has one.</summary>
    public static string GetPotentialItemsStr(IEnumerable<ShopV2ItemData> items, World world)
    {
        return $"[{string.Join(", ", items.Select(Write))}]";

        string Write(ShopV2ItemData item)
        {
            string json = DataUtil.DataToJsonStrStatic(DataToJsonGen.SerializeInheritedShopV2ItemData, item);
            // The rating goes in before the last brace, the one that closes the item itself, so
            // nested objects stay as they are: `{"a":1}` with the rating `r` becomes
            // `{"a":1,"raiting_id":"r"}`.
            return CalculateRating(item, world) is { } rating ? json.Insert(json.LastIndexOf('}'), $",\"raiting_id\":\"{rating.Id}\"")
                : json;
        }
    }

    public static InventoryStackRatingDescription? CalculateRating(ShopV2ItemData? item, World world)
    {
        // Only these three kinds name a stack. For others, and for null, the id is null and is
        // replaced in the lookup below, because a dictionary throws on a null key; an id that
        // isn't found gives no rating.
        var (stackId, flucts) = item switch
        {
            ShopV2StackItemData stack => (stack.StackId, stack.StackFlucts),
            ShopV2BackpackItemData backpack => (backpack.StackId, backpack.StackFlucts),
            ShopV2RepairDurabilityData repair => (repair.ItemStack.Id, repair.ItemStack.Flucts),
            _ => (null, null),
        };
        return world.References.InventoryStacks.GetValueOrDefault(stackId ?? "")?.CalculateRating(flucts, world);
    }

    public ShopV2AnalyticsContextData GetDataForIntent() => new()
    {
        PackId = PackId,
        Via = Via,
        SubVia = SubVia,
        OfferId = OfferId,
        OfferIdForAfPurchase = OfferIdForAfPurchase,
        OfferReason = OfferReason,
        IsAdOffer = IsAdOffer,
        AnalyticAfContent = AnalyticAfContent,
    };

    public void StashPackContentBeforePay(IEnumerable<ShopV2ItemData> items, World world) =>
        PackContent = GetPotentialItemsStr(items, world);

    /// <summary>
    /// Null, empty and the two video reasons are kept, and anything else is folded into one:
    /// "level_up" becomes "common_offer".
    /// </summary>
    public void SetOfferReason(string? reason) =>
        OfferReason = reason is null or "" or "video_ads" or "video_ads_prem" ? reason : "common_offer";
}

/// <summary>Where a list of packs is shown.</summary>
public sealed record ShopV2PacksListAnalyticsContext(string Via, string SubVia);
