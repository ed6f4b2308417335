/*
 * Reads the document in stages, each of which can end the reading: first maintenance and the build
 * number, then the addresses, then the switches. IsValid is set only after the last stage, so an
 * object that stopped early keeps what it had read and defaults for the rest. Addresses are looked
 * up through ChoiceUrlKey, which lets an "_alt" key take the place of the plain one.
 */
using Murvel.Shared.Selection;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>
/// The servers of a session and its switches, read from the document of a configuration server. Each role's address is drawn
/// once from its list.
/// </summary>
public sealed partial class ServerConfig
{
    /// <param name="typeSocial">The build's store in lower case: the key of what differs per store.</param>
    public ServerConfig(string typeSocial, RawNode node, int runtimeBuildNumber)
    {
        // Read before the build check, so that it is known even for a build that is too old.
        IsServerOnMaintenance = node.GetNode("maintenance").GetBool(typeSocial);
        // The document gives the lowest build that may play: with 500, build 499 must update and
        // build 500 goes on.
        IsForceUpdateRequired = runtimeBuildNumber < node.GetNode("build_numbers").GetInt(typeSocial);
        // IsValid stays false here too, so callers have to look at IsForceUpdateRequired before
        // they take the document for incomplete.
        if (IsForceUpdateRequired)
            return;

        IsUpdateAvailable = runtimeBuildNumber < node.GetNode("update_available").GetInt(typeSocial);
        if (!ReadUrls(node))
            return;

        ReadSwitches(node, typeSocial);
        IsValid = true;
    }

    /// <summary>A document can move a role to other addresses by adding a key that ends in "_alt".</summary>
    public static string ChoiceUrlKey(string key, RawNode node) => node.ContainsKey(key + "_alt") ? key + "_alt" : key;

    /// <summary>
    /// Without an override every build is monitored. With one, only the listed builds are: for 120
    /// and 121, build 119 is not. An override that has no list for this store switches it off for
    /// all.
    /// </summary>
    public bool IsPerformanceTrackerEnabled(int buildNumber) => !HasEmbraceOverride || EmbraceEnabledBuildNumbers.Contains(buildNumber);

    /// <summary>False when a role that the game can't do without has no address.</summary>
    private bool ReadUrls(RawNode node)
    {
        // Stops at the first role without an address; the roles after it aren't read and stay
        // null.
        if ((AuthUrl = Choose("auth_urls")) is null
            || (BattleUrl = Choose("battle_urls")) is null
            || (MainUrl = Choose("main_urls")) is null
            || (MainV2Url = Choose("main_v2_urls")) is null
            || (TrackingUrl = Choose("tracking_urls")) is null)
            return false;

        RevisionUrl = Choose("revision_urls");
        if ((ChatUrl = Choose("chat_urls")) is null || (ServerTraderUrl = Choose("server_trader_urls")) is null)
            return false;

        ClanUrl = Choose("clan_3_urls");
        // The single addresses are an empty string when missing, whereas the drawn ones are null,
        // so the two kinds need different tests.
        DevSandboxUrl = One("dev_sandbox_url");
        ServerOfferUrl = One("server_offer_url");
        ServerOfferShopV2Url = One("server_offer_shop_v2_url");
        ServerPersonalConfigUrl = One("server_pc_url");
        CdnUrl = Choose("cdn_urls");
        // Here "_alt" replaces the whole node with all its packages; the two aren't merged.
        ExternalResources = ReadExternalResources(node.GetNode(ChoiceUrlKey("external_resources", node)));
        ExternalResourcesDefaultUrls = All("external_resources_default_urls");
        MultiplayerAddr = Choose("multiplayer_v2_addrs");
        AdsEnabled = node.GetBool("ads_enabled", true);
        ChatEnabled = node.GetBool("chat_enabled", true);
        ChatClientMaxMessageSize = node.GetInt("chat_client_max_message_size", 16384);
        ComplaintsUrl = Choose("complaints_urls");
        ReplaysUrl = Choose("replays_urls");
        ClientToEtlUrl = Choose("client_to_etl_urls");
        LaddersUrl = Choose("ladders_urls");
        PaymentUrl = Choose("payment_urls");
        PaymentUrlV2 = Choose("payment_urls_v2");
        CanyonUrl = Choose("canyon_urls");
        GptDialogsUrl = Choose("gpt_dialogs_urls");
        SpiritCaveUrl = Choose("spirit_cave_urls");
        PingUrls = All("ping_urls");
        // The clock can't do without these, so an empty list makes the document invalid although
        // the other addresses have been read by now.
        return PingUrls.Count > 0;

        List<string> All(string key) => node.GetStringList(ChoiceUrlKey(key, node));
        // An empty list counts as no address. If "chat_urls_alt" exists, the draw is from its
        // entries alone, and if it is empty the result is null, without going back to "chat_urls".
        string? Choose(string key) => All(key) is { Count: > 0 } urls ? urls.Choice() : null;
        string One(string key) => node.GetString(ChoiceUrlKey(key, node), string.Empty);
    }

    private static Dictionary<string, ExternalResourceConfig> ReadExternalResources(RawNode node) =>
        node.Keys.ToDictionary(id => id, id => ExternalResourceConfig.Builder(id, node.GetNode(id)));

    /// <summary>
    /// Runs only once the required addresses are there. A second argument of true marks what stays
    /// on when the document doesn't mention it.
    /// </summary>
    private void ReadSwitches(RawNode node, string typeSocial)
    {
        ReviewEnabled = node.GetStringList("review_enabled");
        IsModernReviewiOsSupported = node.GetBool("modern_ios_review_enabled", true);
        IsModernReviewGPGSSupported = node.GetBool("modern_gpgs_review_enabled", true);
        TelegramBotName = node.GetString("telegram_bot_name", string.Empty);
        ShowPatchNote = node.GetBool("show_patch_note", true);
        IsValidateIsoCodes = node.GetBool("validate_store_iso");
        ValidateGoogleDeferredReceiptByClient = node.GetBool("validate_google_deferred_receipt_by_client");
        IsEcpmCheckEnabled = node.GetBool("check_ecpm_enabled", true);
        XsollaStoreEnabled = node.GetStringList("xsolla_store_enabled").ToHashSet();
        UseXsollaWebShopInsteadOfAghanim = node.GetBool("use_xsolla_web_shop_instead_of_aghanim");
        AfWriteGuidPerEvent = node.GetBool("af_write_guid_per_event");
        ShowGfxDiagnostics = node.GetBool("show_gfx_diagnotics");
        ShowChatMessagesInScene = node.GetBool("show_chat_messages", true);
        DisableAfSubscriptionAnalyticsEvents = node.GetBool("af_subscription_events_disabled");
        DisableFbSubscriptionAnalyticsEvents = node.GetBool("fb_subscription_events_disabled");
        // Put in upper case before the set is made, so "de" and "DE" become one entry. The set
        // compares exactly, so a code must be in upper case to be found.
        GDPREnabledCountries = node.GetStringList("gdpr_enabled_countries").Select(code => code.ToUpperInvariant()).ToHashSet();

        // The node's mere presence counts as an override, even if it has nothing for this store.
        HasEmbraceOverride = node.TryGetNode("embrace_override", out var monitoring);
        EmbraceEnabledBuildNumbers = monitoring?.TryGetNode(typeSocial)?.GetIntList("enabled_for") ?? [];
        if (node.TryGetNode("client_to_etl", out var upload) && upload is not null)
            ReadClientToEtl(upload);
    }
}
