/*
 * Sends a request for each pack that waits for an offer and keeps, per log key, the current and
 * the previous offer with whether they were bought. RequestOffers asks, OnPackCreated moves the
 * current entry to previous, and OnPackSold marks the current one as bought. The logs live in the
 * dictionary passed in, which is changed in place, and GetKey decides which packs share one.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Shop;

/// <summary>
/// The numbers are stored in the offer's analytics data and the lower-cased names, except for Shop,
/// are log keys, so renaming or reordering members breaks the link to stored values.
/// </summary>
public enum ServerOfferType
{
    Personal,
    VideoAds,
    Shop,
}

/// <summary>Asks the offer server to fill the packs that wait for it, and remembers the last two offers of each kind.</summary>
public sealed class ShopV2ServerOffersModel(Dictionary<string, ShopV2OfferLogData> offerLogs, World world)
{
    public const string PersonalOfferPackId = "brk2_personal_offer";
    public const string VideoAdsOfferPackId = "brk2_video_ads_offer";

    /// <summary>Seconds.</summary>
    private const double AntiSpamCooldown = 1;

    private double _lastRequestTs;

    /// <summary>The key of the log that the pack's offer belongs to.</summary>
    public static string? GetOfferType(ShopV2PackModel pack) =>
        pack.Offer is { } offer ? GetKey(offer.Analytics.OfferType, pack.Description.Id) : null;

    public void RequestOffers()
    {
        if (world.TsNow.Now - _lastRequestTs < AntiSpamCooldown)
            return;
        foreach (var pack in world.Player.ShopV2Model.GetActualPacks().Where(pack => pack.IsHangedOffer()))
        {
            // Noted only when a pack is found, so a call with nothing to ask for does not start
            // the cooldown; all waiting packs go out in the same pass.
            _lastRequestTs = world.TsNow.Now;
            world.Providers.Ads.RequestShopV2Offer(pack.Description.Id, pack.Description.ServerShopOfferId);
        }
    }

    /// <summary>
    /// The offer's analytics have to be stashed before this, since the key comes from the kind
    /// stored there. After A is bought and B arrives, the log holds A as previous with true and B
    /// as current with false.
    /// </summary>
    public void OnPackCreated(ShopV2PackModel pack, OfferDescription offer)
    {
        if (GetOfferType(pack) is not { } key)
            return;
        var log = offerLogs.GetOrCreate(key);
        (log.PreviousBought, log.PreviousTransactionId) = (log.CurrentBought, log.CurrentTransactionId);
        (log.CurrentBought, log.CurrentTransactionId) = (false, pack.TransactionId);
        log.CooldownTs = offer.CooldownEndTs;
    }

    public void OnPackSold(ShopV2PackModel pack)
    {
        if (GetOfferType(pack) is not { } key)
            return;
        offerLogs.GetOrCreate(key).CurrentBought = true;
        world.Providers.Analytics.SendServerOfferBuy(pack.GetOfferAnalyticsData(isBought: true));
        world.Providers.Ads.SendPersonalOfferBuy(pack.Offer?.OfferUid ?? "");
    }

    public string? GetPreviousOfferTransactionId(ServerOfferType offerType, string? packId) =>
        GetLog(offerType, packId)?.PreviousTransactionId;

    public bool GetPreviousOfferBought(ServerOfferType offerType, string? packId) => GetLog(offerType, packId)?.PreviousBought ?? false;

    /// <summary>Seconds until the next offer may be asked for.</summary>
    public double GetRequestCooldown(ServerOfferType offerType, string? packId) =>
        Math.Max(0, (GetLog(offerType, packId)?.CooldownTs ?? 0) - world.TsNow.Now);

    /// <summary>
    /// Shop offers get a log for each pack, while the other kinds share one across packs, such as
    /// videoads.
    /// </summary>
    private static string GetKey(ServerOfferType offerType, string? packId) =>
        offerType == ServerOfferType.Shop ? packId ?? "" : offerType.ToString().ToLowerInvariant();

    private ShopV2OfferLogData? GetLog(ServerOfferType offerType, string? packId) => offerLogs.GetValueOrDefault(GetKey(offerType, packId));
}
