/*
 * Builds the configuration document anew for each request from the server's address, the
 * ServiceState and the options. Answer picks the address, and Create derives the service addresses
 * from it, partly through the two role tables, whose entries become paths of the form
 * "root/role/". Those paths fit the role routes that CoreServices maps, so a role renamed here
 * changes the path that clients call.
 */
using System.Text.Json.Nodes;

namespace Murvel.Server.Core;

/// <summary>The document from which a client learns the addresses of all services; here one server fills every role.</summary>
public static class ClientConfig
{
    private static readonly string[] Platforms = ["gpgs", "gamecenter", "amazon", "steam", "winstore", "macos", "none"];

    /// <summary>
    /// Each key gets an array with one address. Two keys may share a role: "main_urls" and
    /// "main_v2_urls" both lead to the path "/main/".
    /// </summary>
    private static readonly (string Key, string Role)[] RoleLists =
    [
        ("auth_urls", "auth"),
        ("battle_urls", "battle"),
        ("main_urls", "main"),
        ("main_v2_urls", "main"),
        ("tracking_urls", "tracking"),
        ("server_trader_urls", "trader"),
        ("complaints_urls", "complaints"),
        ("replays_urls", "replays"),
        ("client_to_etl_urls", "events"),
        ("ladders_urls", "ladders"),
        ("payment_urls", "payments"),
        ("canyon_urls", "canyon"),
        ("gpt_dialogs_urls", "conversations"),
        ("spirit_cave_urls", "spirit_cave"),
    ];

    /// <summary>
    /// These keys get a plain string, not an array, which is why they are kept apart from
    /// RoleLists.
    /// </summary>
    private static readonly (string Key, string Role)[] Roles =
    [
        ("server_offer_url", "offers"),
        ("server_offer_shop_v2_url", "shop_offers"),
        ("server_pc_url", "personal"),
    ];

    /// <summary>Countries whose players have to be asked before data about them is used.</summary>
    private static readonly string[] ConsentCountries =
    [
        "AT", "BE", "BG", "CH", "CY", "CZ", "DE", "DK", "EE", "ES", "FI", "FR", "GB", "GR", "HR", "HU", "IE", "IS", "IT", "LI", "LT", "LU",
        "LV", "MT", "NL", "NO", "PL", "PT", "RO", "SE", "SI", "SK",
    ];

    /// <summary>
    /// A configured PublicUrl wins over the scheme and host of the request. If there is none and
    /// those two don't form an absolute address, the client gets a bad request instead of a
    /// document with unusable addresses.
    /// </summary>
    public static IResult Answer(HttpRequest request, ServiceState state, GameServerOptions options)
    {
        // The address that the client reached is one that it can reach again. Behind a proxy the server doesn't know that.
        return (options.PublicUrl ?? (Uri.TryCreate($"{request.Scheme}://{request.Host}", UriKind.Absolute, out var reached) ? reached : null)) is { } address
            ? Results.Text(Create(address, state, options).ToJsonString(), "application/json")
            : Results.BadRequest();
    }

    private static JsonObject Create(Uri address, ServiceState state, GameServerOptions options)
    {
        // AbsoluteUri ends in a slash when the address has no path, and the lines below add their
        // own, so it is cut here to avoid double slashes.
        var root = address.AbsoluteUri.TrimEnd('/');
        // Only the scheme is swapped: for "https" the first 5 characters go and "wss" is put
        // before the rest, which starts with "://" and keeps host, port and path. Any other scheme
        // gives "ws".
        var sockets = (address.Scheme == Uri.UriSchemeHttps ? "wss" : "ws") + root[address.Scheme.Length..];
        var config = new JsonObject
        {
            ["maintenance"] = PerPlatform(state.Maintenance),
            ["build_numbers"] = PerPlatform(state.OldestBuild),
            ["update_available"] = PerPlatform(state.NewestBuild),
            ["external_resources"] = new JsonObject(),
            ["external_resources_default_urls"] = new JsonArray(root),
            ["revision_urls"] = new JsonArray(root + "/"),
            ["cdn_urls"] = new JsonArray(root),
            ["ping_urls"] = new JsonArray(root + "/ping"),
            ["chat_urls"] = new JsonArray($"{address.Host}:{state.ChatPort ?? address.Port}"),
            ["chat_enabled"] = state.ChatPort is not null,
            ["multiplayer_v2_addrs"] = new JsonArray(sockets + "/presence"),
            ["clan_3_urls"] = new JsonArray(sockets + "/clans"),
            ["validate_google_deferred_receipt_by_client"] = true,
            ["telegram_bot_name"] = options.TelegramBot,
            ["gdpr_enabled_countries"] = new JsonArray([.. ConsentCountries.Select(code => (JsonNode)code)]),
            ["review_enabled"] = new JsonArray("linux", "windows", "macos"),
            ["client_to_etl"] = new JsonObject
            {
                ["enabled"] = true,
                ["buffer_size"] = 100_000,
                ["buffer_period"] = 60,
                ["update_period"] = 10,
                ["use_cache_size"] = 10,
                ["attempts_until_fail"] = 5,
            },
        };
        foreach (var (key, role) in RoleLists)
            config[key] = new JsonArray($"{root}/{role}/");
        foreach (var (key, role) in Roles)
            config[key] = $"{root}/{role}/";
        return config;
    }

    /// <summary>
    /// A JsonNode can have only one parent, so each platform needs its own clone; adding the same
    /// node twice would throw. A null value stays null for each platform.
    /// </summary>
    private static JsonObject PerPlatform(JsonNode? value) =>
        new(Platforms.Select(platform => KeyValuePair.Create(platform, value?.DeepClone())));
}
