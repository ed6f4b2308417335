/*
 * Takes a snapshot of the player, the device and the offer's prices when an offer fills a pack,
 * and later flattens it into string pairs for an analytics event. StashOfferAnalytics writes the
 * snapshot into the data object and has to run first, because GetAppsFlyerEventData and OfferType
 * read what it left there. Prices go through GetPrice, and the pack's rewards are appended by
 * AddRewardsToAnalytics.
 */
using System.Globalization;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Shop;

/// <summary>The player's situation when an offer arrived, which is reported when it is bought.</summary>
public sealed class ShopV2OfferAnalyticsModel(ShopV2OfferAnalyticsData data, string packId, World world)
{
    public ServerOfferType OfferType => (ServerOfferType)data.ServerOfferType;
    public string? AnalyticAfContent => data.AnalyticAfContent;

    public void StashOfferAnalytics(OfferDescription offer, string locationId, ServerOfferType offerType)
    {
        var (player, ports) = (world.Player, world.Providers);
        data.EnclosureBuilt = player.Pets.Pets.GetPetFeederWorkbenchIfExists() is not null;
        data.IsVipActive = player.Vips.Global.IsActive;
        data.IsPayer = ports.Transactions.IsPlayerPayer();
        data.NumOfPurchases = ports.Transactions.GetTransactionsCountAtDeviceAccountLevel();
        data.RamSize = ports.QualitySettings.SystemMemorySize;
        data.ScreenResolution = ports.QualitySettings.ScreenResolution;
        data.PPI = ports.QualitySettings.ScreenDpi;
        data.PlayerLevel = player.Level - 1;
        data.BattlepassLevel = player.BattlepassLevel;
        // Rounded to the nearest day with halves going to the even number, so 36 hours give 2 and
        // 60 hours give 2 as well.
        data.DaysSinceInstall = (int)Math.Round((world.TsNow.Now - player.FirstLaunchTs) / DateTimeExtension.SecondsPerDay);
        data.PlayingTime = (long)Math.Round(player.PlayingTimeTs / 60);
        data.CoinsCount = (long)Math.Round(player.Donut.Amount);
        (data.ArmorScore, data.WeaponScore, data.WorkbenchScore) = (offer.ArmorScore, offer.WeaponScore, offer.WorkbenchScore);
        data.PurchaseValue = offer.TotalUsd;
        data.OfferValue = GetPrice(offer.TransactionId);
        data.OldOfferValue = GetPrice(player.ShopV2Model.Offers.GetPreviousOfferTransactionId(offerType, packId));
        data.IsoCode = offer.TransactionId.Length > 0 ? ports.Payments.GetItemPriceCurrencyCode(offer.TransactionId) : "";
        data.CurrentLocation = locationId;
        data.LanguageCode = ports.Localization.CurrentLanguageCode;
        // Stored only now, so until this line OfferType still gives the kind that was stored
        // before; the code above must use the offerType argument.
        data.ServerOfferType = (int)offerType;
        data.AnalyticAfContent = offer.TransactionId;
    }

    /// <summary>
    /// Most values come from the snapshot, but whether the previous offer was bought is looked up
    /// in the offer log at the moment of the call, and the discount and ids come from offerData.
    /// </summary>
    public Dictionary<string, string> GetAppsFlyerEventData(
        IEnumerable<ShopV2ItemModel> items, ShopV2OfferData offerData, bool isBought, string? transactionId)
    {
        (string Key, object? Value)[] values =
        [
            ("ram_size", data.RamSize), ("screen_resolution", data.ScreenResolution), ("ppi", data.PPI),
            ("player_level", data.PlayerLevel), ("bp_level", data.BattlepassLevel), ("days_since_install", data.DaysSinceInstall),
            ("playtime", data.PlayingTime), ("enclosure_built", data.EnclosureBuilt), ("coins_count", data.CoinsCount),
            ("weapon_score", data.WeaponScore), ("armor_score", data.ArmorScore), ("workbench_score", data.WorkbenchScore),
            ("current_location", data.CurrentLocation), ("vip_active", data.IsVipActive.ToIntString()), ("is_payer", data.IsPayer),
            ("number_of_purchases", data.NumOfPurchases), ("purchase_value", data.PurchaseValue),
            ("prev_offer_bought", world.Player.ShopV2Model.Offers.GetPreviousOfferBought(OfferType, packId)),
            ("prev_offer_value", data.OldOfferValue), ("offer_id", offerData.OfferId), ("offer_value", data.OfferValue),
            ("offer_successful", isBought), ("offer_guid", offerData.OfferUid), ("offer_iso_code", data.IsoCode),
            ("language_code", data.LanguageCode), ("discount", offerData.Discount), ("discount_shown", offerData.ShowDiscount),
            ("payment_id", transactionId),
        ];
        // The invariant culture keeps a decimal point in numbers, as in 4.99, whatever the
        // device's language. A null such as a missing transactionId becomes an empty string, so
        // its key is still present, and a key listed twice would make ToDictionary throw.
        var fields = values.ToDictionary(field => field.Key, field => Convert.ToString(field.Value, CultureInfo.InvariantCulture) ?? "");
        if (OfferType == ServerOfferType.VideoAds)
            fields["ad_offer"] = "1";
        AddRewardsToAnalytics(fields, items);
        return fields;
    }

    private static void AddRewardsToAnalytics(Dictionary<string, string> fields, IEnumerable<ShopV2ItemModel> items)
    {
        // The index counts skipped items too: with a coin item, an item of another kind and a
        // stack item, the keys are good_0 and good_2.
        foreach (var (index, item) in items.Index())
        {
            if (((item as ShopV2StackItemModel)?.StackId ?? (item as ShopV2CoinItemModel)?.AnalyticsId) is not { } id)
                continue;
            fields[$"good_{index}"] = id;
            fields[$"good_{index}_amount"] = item.GetAmount().ToStringLookup();
        }
    }

    /// <summary>
    /// An empty or null id is worth 0 and the store is not asked.
    /// </summary>
    private double GetPrice(string? transactionId) =>
        string.IsNullOrEmpty(transactionId) ? 0 : world.Providers.Payments.GetItemPrice(transactionId);
}
