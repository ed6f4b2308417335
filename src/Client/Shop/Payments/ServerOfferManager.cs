/*
 * Sends offer requests to the server and turns an accepted reply into a shop pack. The public
 * methods describe what they want in an Order; Request picks the address and command, posts the
 * fields from MakeOfferRequestParams, and hands the reply to CreatePack, whose pack or null goes
 * to the caller's callback. Personal offers then wait for a screen without dialogs, advert offers
 * open at once, and shop offers only leave their pack in the shop model. The manager keeps two
 * things between calls: the waiting dialog and whether a location was asked for before.
 */
using System.Globalization;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Routines;
using Murvel.Shared.Extensions;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Shop;

/// <summary>Asks the server for offers that suit the player's situation, and makes packs of the shop out of them. It serves one game.</summary>
public sealed class ServerOfferManager(ServerLine line, World world) : IGamePart
{
    private const int FirstOfferLevel = 8;
    private const string Via = "special_offer";

    /// <summary>
    /// The wait of the last personal offer that arrived; it is kept so that a newer one can stop
    /// it.
    /// </summary>
    private Routine? _showDialogWhenNothingOnScreen;
    /// <summary>
    /// Set by CorrectLocation alone, so advert and shop requests don't change it.
    /// </summary>
    private bool _hasRequested;

    private ShopV2Model Shop => world.Player.ShopV2Model;

    /// <summary>
    /// Needs three things at once: the cooldown for personal offers has run down to zero or less,
    /// the hard tutorial is complete, and the battle pass level is at least 8.
    /// </summary>
    public bool CanRequestPersonalOffer() =>
        Shop.Offers.GetRequestCooldown(ServerOfferType.Personal, string.Empty) <= 0 && world.Tutorial.HardTutorialComplete
        && world.Player.BattlepassLevel >= FirstOfferLevel;

    /// <summary>It is shown when the player is at leisure; a newer one replaces one that still waits.</summary>
    /// <param name="customLocation">What brought it about, if not the arrival at a place.</param>
    public void TryShowPersonalOffer(string? customLocation = null) => Try(() =>
    {
        // Checked before the order is built, because building it calls CorrectLocation, which uses
        // up the "app_start" place.
        if (!CanRequestPersonalOffer())
            return;

        const string subVia = "personal_offer";
        var order = new Order(ServerOfferType.Personal, ShopV2ServerOffersModel.PersonalOfferPackId, CorrectLocation(customLocation), subVia);
        Request(order, pack =>
        {
            if (pack is null)
                return;

            // The old wait is stopped only once a new pack is there, so a request that brings none
            // leaves the earlier offer waiting.
            _showDialogWhenNothingOnScreen?.Stop();
            _showDialogWhenNothingOnScreen =
                line.Manager.WhenNoDialogsOnScreenCall(() => world.Providers.Dialogs.ShowPackDialog(pack, Via, subVia), null, 1);
        });
    });

    /// <param name="adsCallback">Hears whether the offer counts as a watched advert.</param>
    /// <returns>Whether the server is asked; otherwise the callback isn't called.</returns>
    public bool TryShowVideoAdsOffer(Action<bool> adsCallback, string analyticId) => Try(() =>
        Request(new Order(ServerOfferType.VideoAds, ShopV2ServerOffersModel.VideoAdsOfferPackId, analyticId, analyticId), pack =>
        {
            // Without a pack, not even a fallback one, the callback hears false at once; otherwise
            // it is handed to the dialog.
            if (pack is null)
            {
                adsCallback(false);
                return;
            }

            // The advert is taken off the actions in progress before the dialog that replaces it
            // opens.
            line.Manager.IngameMaintenance.RemoveActionInProgress(line.Manager.IngameMaintenance.UseCases.Ads);
            world.Providers.Dialogs.ShowPackDialog(pack, Via, analyticId, adsCallback);
        }));

    /// <summary>
    /// Needs no callback, since CreatePack already registers the pack with the shop model.
    /// </summary>
    public void RequestShopV2Offer(string packId, string serverShopOfferId) =>
        Request(new Order(ServerOfferType.Shop, packId, "shop_v2", "shop_v2_offer", serverShopOfferId), null);

    public void SendPersonalOfferBuy(string offerUid) =>
        line.Post(line.Urls.ServerOfferUrl, CommandType.buy_offer, new() { ["guid"] = offerUid }, (_, _) => { }, log: true);

    /// <summary>Tells the server a made-up player, for those who try out its offers.</summary>
    public void SendOfferParams() => line.Post(line.Urls.ServerOfferUrl, CommandType.bind_offer_params, new()
    {
        ["player_level"] = "10", ["social_type"] = "local", ["first_launch_build_number"] = "10", ["first_launch_app_version"] = "10",
        ["first_launch_platform"] = "10", ["first_launch_social_type"] = "10", ["is_vip"] = "true", ["coins"] = "10",
        ["bridge_repaired"] = "true", ["snow_passage_cleared"] = "true", ["horse_completed"] = "true", ["wagon_completed"] = "true",
        ["workbench_score"] = "10", ["weapon_score"] = "10", ["armor_score"] = "10", ["time_from_install"] = "1000",
        ["first_launch_ts"] = "123232", ["dead_date"] = "2024.03.01 23:23:23", ["damage"] = "10", ["defence"] = "10",
        ["attack_speed"] = "10", ["spirit"] = "10", ["time_in_game"] = "10", ["player_items[item1]"] = "10",
        ["player_items[item2]"] = "10", ["player_items[item3]"] = "10",
    }, (_, _) => { }, log: true);

    /// <summary>Where the player is, unless the offer was brought about by something else.</summary>
    private string CorrectLocation(string? customLocation)
    {
        // The flag is read before it is set, so only the first call yields "app_start". A first
        // call with a custom location returns that location but still sets the flag, so the next
        // call without one returns the map location's id.
        var place = _hasRequested ? world.GlobalMapMovement.GlobalMapLocationDescription.Id : "app_start";
        _hasRequested = true;
        return string.IsNullOrEmpty(customLocation) ? place : customLocation;
    }

    /// <summary>No offer is worth the action that brought it about.</summary>
    private bool Try(Action ask)
    {
        // An exception is logged and becomes false, which tells TryShowVideoAdsOffer's caller that
        // its callback won't be used.
        try
        {
            ask();
            return true;
        }
        catch (Exception error)
        {
            line.Manager.Stage.Log.Exception(error);
            return false;
        }
    }

    private void Request(Order order, Action<ShopV2PackModel?>? onEnd)
    {
        // Personal and advert offers share an address and differ by command; other types go to the
        // shop's own address.
        var (url, command) = order.Type switch
        {
            ServerOfferType.Personal => (line.Urls.ServerOfferUrl, CommandType.get_offer),
            ServerOfferType.VideoAds => (line.Urls.ServerOfferUrl, CommandType.get_ads_offer),
            _ => (line.Urls.ServerOfferShopV2Url, CommandType.get_shop_offer),
        };
        line.Post(url, command, MakeOfferRequestParams(order), (arrived, reply) =>
        {
            // A reply that didn't arrive or wasn't accepted is passed on as null, so that
            // CreatePack may try a fallback.
            var pack = CreatePack(order, arrived && reply.IsAccepted() ? reply : null);
            // "no offer" is an ordinary answer and isn't logged as an error. Neither is a failed
            // advert request for which a fallback gave a pack.
            if (pack is null && reply.Text("result") != "no offer")
                line.Log.Error("Offer request ended with error:" + reply.Text("error"));
            onEnd?.Invoke(pack);
        }, log: true);
    }

    private ShopV2PackModel? CreatePack(Order order, RawNode? reply)
    {
        // Only advert offers have fallbacks, and only when there is no accepted reply; an accepted
        // offer that yields no pack isn't replaced by one.
        var offer = reply is not null ? new OfferDescription(reply)
            : order.Type == ServerOfferType.VideoAds ? world.References.ServerOfferManager.AdOfferFallbacks.TryChoiceFallbackOffer(world)
            : null;
        if (offer is null || Shop.TryCreatePersonalOfferPack(order.PackId, offer, order.Location, order.Type) is not { } pack)
            return null;

        // Analytics hear of an offer only after its pack exists, so refused or unusable ones
        // aren't reported as received.
        var fields = pack.GetOfferAnalyticsData(isBought: false);
        fields["offer_reason"] = order.SubVia;
        line.Manager.AnalyticsManager.SendServerOfferReceived(fields);
        return pack;
    }

    private Dictionary<string, string?> MakeOfferRequestParams(Order order)
    {
        var (design, device, language) = (
            world.References.ServerOfferManager, world.Providers.QualitySettings, Translator.CurrentLanguage.Code);
        var previous = Shop.Offers.GetPreviousOfferTransactionId(order.Type, order.PackId);
        // With no earlier transaction the previous price is sent as 0.
        var previousPrice = string.IsNullOrEmpty(previous) ? 0 : world.Providers.Payments.GetItemPrice(previous);
        // Numbers are written in the invariant culture, so a price goes out as "4.99" on a device
        // that would show "4,99".
        var input = new Dictionary<string, string>
        {
            [design.InputColumns.CsvId] = design.InputColumns.CsvId,
            ["WiFi"] = "1",
            ["CurrentLocation"] = order.Location,
            ["ScreenResolution"] = device.ScreenResolution.ToStringLookup(),
            ["RamSize"] = device.SystemMemorySize.ToStringLookup(),
            ["InGameLanguage"] = language,
            ["PrevOfferBought"] = Shop.Offers.GetPreviousOfferBought(order.Type, order.PackId) ? "1" : "0",
            ["PrevOfferValue"] = previousPrice.ToString(CultureInfo.InvariantCulture),
            ["Ppi"] = device.ScreenDpi.ToString(CultureInfo.InvariantCulture),
            ["OfferType"] = order.SubVia,
        };
        // The input above isn't sent as separate fields: the design data folds it into the single
        // "offer_input".
        var fields = new Dictionary<string, string?>
        {
            ["version"] = line.BuildNumber,
            ["app_version"] = line.Manager.Settings.BuildVersion,
            ["language"] = language,
            ["offer_input"] = design.BuildOfferInput(input, world),
        };
        if (order.ShopOfferId is not null)
            fields["shop_offer_id"] = order.ShopOfferId;
        return fields;
    }

    /// <summary>
    /// SubVia does double duty: it is sent as "OfferType" and later reported as "offer_reason".
    /// ShopOfferId is set only for shop offers.
    /// </summary>
    private sealed record Order(ServerOfferType Type, string PackId, string Location, string SubVia, string? ShopOfferId = null);
}
