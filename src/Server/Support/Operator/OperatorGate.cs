using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Murvel.Server.Company;
using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Shared.Data;

namespace Murvel.Server.Support;

/// <summary>
/// The way in for whoever runs the server, and for the messenger's bot. It is open only if there is a key, which comes in the
/// header "Authorization: Bearer KEY".
/// </summary>
public sealed class OperatorGate(
    SocialLinks links, AccountStore accounts, EconomyStore economy, ClanStore clans, ChatAnnouncements announcements, ServiceState state,
    GameServerOptions options)
{
    private const string Scheme = "Bearer ";
    private const int LongestRecord = 4096;

    private readonly byte[] _keyHash = Hash(options.OperatorKey ?? string.Empty);

    /// <param name="action">
    /// "confirm": the messenger account "id" has shown the request "guid". "report": the next start of the player "uid" sends a report.
    /// "cleanup": the next start of the player "uid" tells that their progress was corrected, and names the number "view" to ask about it.
    /// "settings": the player "uid" gets the entries of the JSON object "settings" in their personal configuration from the next start on, such
    /// as a "payer_quantile", an "ads_mode" or an "offer_mode" of the design data; those of an earlier call end.
    /// "web_shop": the player "uid" has paid the order "id" on the game's web site, for "packs" of the shop, separated by commas.
    /// "ban", "cheater", "grounds": the player "uid" is kept out, off the ladders, or off the grounds of clans; with "off" no longer. Whoever
    /// is kept out has to find a new clan afterwards.
    /// "say": all who chat are told a "text". "state": "maintenance" is on or off, and builds older than "oldest" have to be updated, those
    /// older than "newest" can be; what isn't named stays.
    /// "gift": the player "uid" gets what the JSON object "gifts" lists, say as amends: items, murvels, DNA, gold, donuts, VIP time.
    /// "offerwall": the player "uid" has earned the reward "id" with an offerwall's tasks, which is the sum "coin" of the design data.
    /// </param>
    public async Task<IResult> RunAsync(string action, HttpRequest request)
    {
        if (options.OperatorKey is null || !HoldsKey(request))
            return Results.NotFound();

        var form = request.HasFormContentType ? await request.ReadFormAsync() : FormCollection.Empty;
        switch (action)
        {
            case "confirm" when Field("guid") is { } guid && Field("id") is { } id:
                await links.ConfirmAsync(guid, id);
                break;
            case "report" when Field("uid") is { } uid:
                await accounts.WantReportAsync(uid);
                break;
            case "cleanup" when Field("uid") is { } uid && int.TryParse(Field("view"), CultureInfo.InvariantCulture, out var view):
                await accounts.TellOfCleanupAsync(uid, view);
                break;
            case "settings" when Field("uid") is { } uid && form["settings"].ToString() is { Length: <= LongestRecord } settings:
                if (TryRead<UserPersonalConfigData>(settings) is null)
                    return Results.BadRequest();
                await accounts.SetPersonalSettingsAsync(uid, settings);
                break;
            case "ban" when Field("uid") is { } uid:
                if (Field("off") is null)
                    await clans.ExpelAsync(uid); // First, as the ban ends the connection by which they hear of it.
                await accounts.SetBannedAsync(uid, Field("off") is null);
                break;
            case "cheater" when Field("uid") is { } uid:
                await accounts.SetCheaterAsync(uid, Field("off") is null);
                break;
            case "grounds" when Field("uid") is { } uid:
                await clans.SetOffGroundsAsync(uid, Field("off") is null);
                break;
            case "say" when form["text"].ToString() is { Length: > 0 and <= ChatPosts.LongestText } text:
                await announcements.SayAsync(text);
                break;
            case "state":
                state.Maintenance = Field("maintenance") is { } maintenance ? maintenance == "on" : state.Maintenance;
                state.OldestBuild = int.TryParse(Field("oldest"), CultureInfo.InvariantCulture, out var oldest) ? oldest : state.OldestBuild;
                state.NewestBuild = int.TryParse(Field("newest"), CultureInfo.InvariantCulture, out var newest) ? newest : state.NewestBuild;
                break;
            case "web_shop" when Field("uid") is { } uid && Field("id") is { } id && Field("packs") is { } packs:
                if (!await economy.RunAsync(uid, player => player.WebShop.Add(id, packs.Split(','))))
                    return Results.BadRequest();
                break;
            case "gift" when Field("uid") is { } uid && form["gifts"].ToString() is { Length: <= LongestRecord } text:
                if (TryRead<GiftsListData>(text) is not { Gifts.Count: > 0 } gifts || !await economy.RunAsync(uid, player => player.Gifts.TrySend(gifts)))
                    return Results.BadRequest();
                break;
            case "offerwall" when Field("uid") is { } uid && Field("id") is { } id && Field("coin") is { } coin:
                if (!await economy.RunAsync(uid, player => player.Gifts.SendOfferwallReward(id, coin)))
                    return Results.BadRequest();
                break;
            default:
                return Results.BadRequest();
        }

        return Results.Text(Reply.Ok().ToJsonString(), "application/json");

        string? Field(string name) => form[name].ToString() is { Length: > 0 and <= AccountStore.LongestName } value ? value : null;
    }

    /// <summary>What a game can't read would keep the player out.</summary>
    private static T? TryRead<T>(string text)
        where T : class
    {
        try
        {
            var record = RecordJson.Read<T>(text);
            return JsonNode.Parse(text) is JsonObject ? record : null;
        }
        catch (CommandException)
        {
            return null;
        }
    }

    private static byte[] Hash(string text) => SHA256.HashData(Encoding.UTF8.GetBytes(text));

    private bool HoldsKey(HttpRequest request) =>
        request.Headers.Authorization.ToString() is var header && header.StartsWith(Scheme, StringComparison.Ordinal)
        && CryptographicOperations.FixedTimeEquals(Hash(header[Scheme.Length..]), _keyHash);
}
