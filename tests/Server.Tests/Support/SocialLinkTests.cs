/*
 * Links game accounts to messenger and platform accounts on a test server, and tries the
 * operator's commands and the deletion of an account. Linking takes an order of calls: the
 * operator confirms a request id for a messenger account, the game asks about that id with
 * telegramidget, and then bind, get_by_social and unbind work for that player. ConfirmAsync does
 * the first two steps, FindAsync and ErrorAsync the rest, and TellAsync speaks as the operator.
 * Sessions, confirmations and deletion follow the fake clock in _time, which the tests move by
 * hand.
 */
using System.Net;
using System.Net.Http.Headers;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Time.Testing;
using Murvel.Server.Support;
using Murvel.Server.Tests.Company;
using Murvel.Shared.Network.Clans;

namespace Murvel.Server.Tests.Support;

/// <summary>Accounts of a messenger, and what somebody could try with them.</summary>
public sealed class SocialLinkTests : IAsyncLifetime
{
    private const string Key = "a key of the operator's own";

    private readonly FakeTimeProvider _time = new(DateTimeOffset.UnixEpoch.AddYears(56));
    private TestServer _server = null!;
    private string _first = null!;
    private string _second = null!;

    public async ValueTask InitializeAsync()
    {
        _server = await TestServer.StartAsync(options => options with { OperatorKey = Key, TelegramBot = "murvel_bot", Time = _time });
        (_first, _second) = (await _server.LoginAsync(), await _server.LoginAsync());
    }

    public ValueTask DisposeAsync() => _server.DisposeAsync();

    [Fact]
    public async Task AnotherComputerFindsTheProgressAndLooksAtItWithoutEndingItsSession()
    {
        await _server.SaveAsync(_first, [1, 2, 3], 7);
        await ConfirmAsync(_first, "g1", "odo");
        // A confirmed account is not yet a linked one: the progress is found after bind and not
        // before.
        Assert.Equal("notfound", await ErrorAsync(_first, "get_by_social", "odo"));
        Assert.Null(await ErrorAsync(_first, "bind", "odo"));
        Assert.Equal(_first, await FindAsync(_first, "odo"));

        await ConfirmAsync(_second, "g2", "odo");
        var found = await FindAsync(_second, "odo");
        // Just the beginning is compared, because the second computer gets a key of its own and
        // the two paths differ at the end.
        Assert.StartsWith(_first[..30], found);
        // AQID is Base64 for the bytes 1, 2, 3 that the first player saved.
        Assert.Equal("AQID", (string?)(await _server.PostAsync(found + "get"))["data"]);
        // The found key may read without a session but not save, and the first player's session
        // goes on, as the next save shows.
        Assert.Equal("session expire", (string?)(await _server.SaveAsync(found, [9], 8))["error"]);
        Assert.Equal("ok", (string?)(await _server.SaveAsync(_first, [4], 8))["result"]);
        Assert.False(MeetsOthers(found));

        // Now it is played there, by a key like any other.
        await _server.StartSessionAsync(found);
        Assert.Equal("ok", (string?)(await _server.SaveAsync(found, [5], 9))["result"]);
        Assert.True(MeetsOthers(found));
        // Starting a session with the found key ended the one of the first player.
        Assert.Equal("session expire", (string?)(await _server.PostAsync(_first + "get"))["error"]);
        _time.Advance(TimeSpan.FromDays(40));
        await _server.StartSessionAsync(_first);
        // BQ== is the byte 5 saved through the found key, so both keys open the same progress. The
        // first one still works after 40 days.
        Assert.Equal("BQ==", (string?)(await _server.PostAsync(_first + "get"))["data"]);

        // The device that came by the account goes with it, and the one that cuts the tie stays.
        await ErrorAsync(_first, "unbind", "odo");
        Assert.Equal("access denied", (string?)(await _server.PostAsync(found + "get_session_token"))["error"]);
        Assert.Equal("BQ==", (string?)(await _server.PostAsync(_first + "get"))["data"]);
    }

    [Fact]
    public async Task NobodyFindsAProgressByTheNameOfSomebodyElsesAccount()
    {
        await ConfirmAsync(_first, "g1", "odo");
        await ErrorAsync(_first, "bind", "odo");

        // The second player has confirmed nothing, so the answer is "not confirmed" and doesn't
        // tell whether the name is linked.
        Assert.Equal("not confirmed", await ErrorAsync(_second, "get_by_social", "odo"));
        Assert.Equal("not confirmed", await ErrorAsync(_second, "bind", "odo"));
        Assert.Contains("not confirmed", await _server.GetAsync(_second + "telegramidget?guid=g1")); // It is the first player's.
        await ConfirmAsync(_second, "g2", "mrs_fairly");
        Assert.Equal("not confirmed", await ErrorAsync(_second, "get_by_social", "odo"));
        // The second player has confirmed another name, so this unbind must change nothing. The
        // lookup by the first player proves it.
        await ErrorAsync(_second, "unbind", "odo");
        Assert.Equal(_first, await FindAsync(_first, "odo"));

        // A confirmation runs out in time: after 16 minutes the same player has to confirm again,
        // though the link was made.
        _time.Advance(TimeSpan.FromMinutes(16));
        Assert.Equal("not confirmed", await ErrorAsync(_first, "get_by_social", "odo"));
    }

    /// <summary>
    /// TestProvider accepts "proof" for "odo", turns down "a guess" and fails on "late", which must
    /// be reported as a silent provider and not as a wrong key. Amazon has no verifier in the
    /// options, so even the right proof is not confirmed.
    /// </summary>
    [Theory]
    [InlineData("google", "proof", null)]
    [InlineData("google", "a guess", "not confirmed")]
    [InlineData("google", "late", "the provider doesn't answer")]
    [InlineData("amazon", "proof", "not confirmed")]
    public async Task AnAccountOfAPlatformIsLinkedOnItsProvidersWord(string social, string key, string? error)
    {
        // This test needs other options, so it starts a server of its own beside the shared one.
        await using var server = await TestServer.StartAsync(options => options with
        {
            SignIns = new Dictionary<string, ISignInVerifier> { ["google"] = new TestProvider() },
        });
        var account = await server.LoginAsync();
        var reply = await server.PostAsync(
            account + "bind", new FormUrlEncodedContent([new("social", social), new("social_uid", "odo"), new("social_auth_key", key)]));
        Assert.Equal(error, (string?)reply["error"]);
    }

    [Fact]
    public async Task AnUnlinkedProgressIsNotFoundAnyMore()
    {
        await ConfirmAsync(_first, "g1", "odo");
        await ErrorAsync(_first, "bind", "odo");
        Assert.Null(await ErrorAsync(_first, "unbind", "odo"));
        Assert.Equal("notfound", await ErrorAsync(_first, "get_by_social", "odo"));
    }

    /// <summary>
    /// The first player binds again, once with the same account and once with another. In the first
    /// case the key that came through "odo" stays good; in the second its link is gone, and the key
    /// goes with it.
    /// </summary>
    [Theory]
    [InlineData("odo", null)]
    [InlineData("mrs_fairly", "access denied")]
    public async Task ADeviceThatCameByAnAccountGoesWhenAnotherTakesItsPlace(string next, string? error)
    {
        await ConfirmAsync(_first, "g1", "odo");
        await ErrorAsync(_first, "bind", "odo");
        await ConfirmAsync(_second, "g2", "odo");
        var found = await FindAsync(_second, "odo");

        await ConfirmAsync(_first, "g3", next);
        Assert.Null(await ErrorAsync(_first, "bind", next));
        Assert.Equal(_first, await FindAsync(_first, next));
        Assert.Equal(error, (string?)(await _server.PostAsync(found + "get_session_token"))["error"]);
    }

    /// <summary>Earlier servers didn't note by whose word a key was given.</summary>
    [Fact]
    public async Task AnOldKeyEndsWithTheLastLink()
    {
        await ConfirmAsync(_first, "g1", "odo");
        await ErrorAsync(_first, "bind", "odo");
        await ConfirmAsync(_second, "g2", "odo");
        var found = await FindAsync(_second, "odo");
        await _server.RestartAsync(whileDown: () =>
        {
            // Pooling is off, so disposing the connection really closes the file before the server
            // opens it again.
            using var connection = new SqliteConnection($"Data Source={Path.Combine(_server.DataFolder, "server.db")};Pooling=False");
            connection.Open();
            using var command = connection.CreateCommand();
            command.CommandText = "UPDATE account_keys SET social = NULL";
            // One changed row shows that the key given to the second computer is the one stored
            // there, and that it now has no link noted.
            Assert.Equal(1, command.ExecuteNonQuery());
        });

        Assert.Null((string?)(await _server.PostAsync(found + "get_session_token"))["error"]);
        // The found key has just been used to ask for a session token, so the first player starts
        // a session again before cutting the link.
        await _server.StartSessionAsync(_first);
        await ErrorAsync(_first, "unbind", "odo");
        Assert.Equal("access denied", (string?)(await _server.PostAsync(found + "get_session_token"))["error"]);
    }

    /// <summary>
    /// A wrong or empty key gets NotFound, as if the address didn't exist, and the request id stays
    /// unconfirmed.
    /// </summary>
    [Theory]
    [InlineData("a guess")]
    [InlineData("")]
    public async Task OnlyTheOperatorsKeyConfirms(string key)
    {
        Assert.Equal(HttpStatusCode.NotFound, await TellAsync(key, "confirm", ("guid", "g1"), ("id", "odo")));
        Assert.Contains("not confirmed", await _server.GetAsync(_first + "telegramidget?guid=g1"));
    }

    [Fact]
    public async Task TheOperatorKeepsAPlayerOutUntilTheyMayComeBack()
    {
        await TellAsync(Key, "ban", ("uid", _first.Split('/')[1]));
        Assert.Equal("user banned", (string?)(await _server.PostAsync(_first + "get"))["error"]);
        Assert.Equal("no meta", (string?)(await _server.PostAsync(_second + "get_meta"))["result"]);
        // The same command with "off" set lifts the ban; "grounds" below works the same way.
        await TellAsync(Key, "ban", ("uid", _first.Split('/')[1]), ("off", "1"));
        Assert.Equal("no meta", (string?)(await _server.PostAsync(_first + "get_meta"))["result"]);
    }

    [Fact]
    public async Task TheOperatorKeepsAPlayerOffTheGroundsOfClans()
    {
        var uid = _first.Split('/')[1];
        await TellAsync(Key, "grounds", ("uid", uid));
        Assert.True(await IsOffAsync());
        await TellAsync(Key, "grounds", ("uid", uid), ("off", "1"));
        Assert.False(await IsOffAsync());

        // The flag in the personal config says denied, so true means that the player is kept off.
        async Task<bool> IsOffAsync() =>
            (bool)(await _server.PostAsync(_first + "get_personal_config"))["user_personal_config"]!["clan_permission_denied"]!;
    }

    [Fact]
    public async Task TheOperatorTellsClientsWhyTheServerIsAway()
    {
        // One command sets two things that the config shows per platform: the maintenance flag and
        // the oldest build that may play.
        await TellAsync(Key, "state", ("maintenance", "on"), ("oldest", "1400"));
        var config = await _server.GetAsync("static/client_config.json");
        Assert.Contains("\"steam\":true", config);
        Assert.Contains("\"steam\":1400", config);
    }

    [Fact]
    public async Task TheOperatorAsksForAReportAndTellsOfACorrectionOnce()
    {
        var uid = _first.Split('/')[1];
        await TellAsync(Key, "report", ("uid", uid));
        await TellAsync(Key, "cleanup", ("uid", uid), ("view", "7"));
        // The two calls run from left to right. The first reads both notices and uses them up, so
        // the second finds none.
        Assert.Equal(((true, 7), (false, null)), (await NoticesAsync(), await NoticesAsync()));

        // A var pattern matches whatever it is given, so it merely names the config within the
        // expression and the default branch is not taken.
        async Task<(bool WantsReport, int? Cleanup)> NoticesAsync() =>
            (await _server.PostAsync(_first + "get_personal_config"))["user_personal_config"]! is var config
                ? ((bool)config["user_report_requested"]!, (int?)config["cleanup_view"]?["view"]) : default;
    }

    /// <summary>
    /// Settings are taken whole or not at all: "many" is no number for user_status, so the valid
    /// "q3" beside it is not stored either. An array and an empty text are refused too.
    /// </summary>
    [Theory]
    [InlineData("""{"payer_quantile":"q3","ads_mode":"offers_only","user_status":2}""", "q3")]
    [InlineData("""{"payer_quantile":"q3","user_status":"many"}""", null)]
    [InlineData("[]", null)]
    [InlineData("", null)]
    public async Task TheOperatorSetsWhatAGameCanRead(string settings, string? quantile)
    {
        var status = await TellAsync(Key, "settings", ("uid", _first.Split('/')[1]), ("settings", settings));
        Assert.Equal(quantile is null ? HttpStatusCode.BadRequest : HttpStatusCode.OK, status);
        var config = (await _server.PostAsync(_first + "get_personal_config"))["user_personal_config"]!;
        // With or without accepted settings, review_enabled stays true.
        Assert.Equal((quantile, true), ((string?)config["payer_quantile"], (bool)config["review_enabled"]!));
    }

    [Fact]
    public async Task TheOperatorMakesAmendsToAPlayer()
    {
        const string Gifts = """{"gifts":[{"itemid":"mur_donut_tin_1","count":2},{"itemid":"gold","count":9}]}""";
        var uid = _first.Split('/')[1];
        Assert.Equal(HttpStatusCode.OK, await TellAsync(Key, "gift", ("uid", uid), ("gifts", Gifts)));
        // An object without gifts, an array, plain text and an unknown player are each refused.
        foreach (var (player, gifts) in ((string, string)[])[(uid, "{}"), (uid, "[]"), (uid, "two tins"), ("nobody", Gifts)])
            Assert.Equal(HttpStatusCode.BadRequest, await TellAsync(Key, "gift", ("uid", player), ("gifts", gifts)));

        var sent = (await _server.PostAsync(_first + "get_compensation")).ToJsonString();
        // Splitting at a name that occurs once gives two pieces. A refused command that had still
        // added a gift would give more.
        Assert.Equal(2, sent.Split("mur_donut_tin_1").Length);
    }

    [Fact]
    public async Task AnAccountLivesThirtyDaysMoreAndLeavesNothing()
    {
        await _server.SaveAsync(_first, [1], 1);
        await _server.PostAsync(_first + "delete_account");
        // After 29 days the account still opens and shows when its deletion was asked for. Two
        // more days make 31, past the thirty.
        _time.Advance(TimeSpan.FromDays(29));
        Assert.Equal("AQ==", (string?)(await _server.PostAsync(_first + "get"))["data"]);
        Assert.True((double)(await _server.PostAsync(_first + "get_personal_config"))["user_personal_config"]!["delete_account_request_ts"]! > 0);

        _time.Advance(TimeSpan.FromDays(2));
        foreach (var command in (string[])["get", "get_session_token"])
            Assert.Equal("user removed", (string?)(await _server.PostAsync(_first + command))["error"]);
        // Passes when the players folder is gone, and also when it remains but no save.dat is left
        // anywhere under the data folder.
        Assert.False(Directory.Exists(Path.Combine(_server.DataFolder, "players")) && Directory.GetFiles(_server.DataFolder, "save.dat", SearchOption.AllDirectories).Length > 0);
        Assert.Equal("no meta", (string?)(await _server.PostAsync(_second + "get_meta"))["result"]);
    }

    /// <summary>The player shows a request to the bot, and the game asks who that was.</summary>
    private async Task ConfirmAsync(string account, string guid, string id)
    {
        // The operator's word must come first, since telegramidget can name nobody for an id that
        // hasn't been confirmed. Asking also ties the id to the asking account, so each
        // confirmation in a test takes a new one.
        Assert.Equal(HttpStatusCode.OK, await TellAsync(Key, "confirm", ("guid", guid), ("id", id)));
        Assert.Contains($"\"{id}\"", await _server.GetAsync($"{account}telegramidget?guid={guid}"));
    }

    private async Task<HttpStatusCode> TellAsync(string key, string action, params (string Name, string Value)[] fields)
    {
        using var http = new HttpClient { Timeout = TimeSpan.FromMinutes(10) };
        http.DefaultRequestHeaders.Authorization = new AuthenticationHeaderValue("Bearer", key);
        var form = new FormUrlEncodedContent(fields.Select(field => KeyValuePair.Create(field.Name, field.Value)));
        // The status is returned and not checked here, because several tests expect a refusal.
        return (await http.PostAsync(new Uri(_server.Address, "operator/" + action), form)).StatusCode;
    }

    private async Task<string> FindAsync(string account, string id)
    {
        var found = await _server.PostAsync(account + "get_by_social", Account(id));
        // The reply's uid and key make a path like the one LoginAsync gives, so it can be used as
        // an account. An error reply has neither field and gives "main///", which matches no
        // player.
        return $"main/{found["uid"]}/{found["auth"]}/";
    }

    private async Task<string?> ErrorAsync(string account, string command, string id) =>
        (string?)(await _server.PostAsync(account + command, Account(id)))["error"];

    private static FormUrlEncodedContent Account(string id) => new([new("social", "telegram"), new("social_uid", id)]);

    /// <param name="account">As it is written in addresses.</param>
    private bool MeetsOthers(string account)
    {
        var client = TestClient.Create(new ClanCommandsRegistry(), $"ws://{_server.Address.Authority}/clans").Connect();
        // Null means no answer yet. Either callback sets a value, which ends the wait, so a
        // refusal counts as an answer.
        bool? isIn = null;
        client.SendRequest<Authenticate, InitialClanInfo>(
            new() { Uid = account.Split('/')[1], Auth = account.Split('/')[2], BuildNumber = 1 }, _ => isIn = true, _ => isIn = false);
        client.Until(() => isIn is not null);
        client.Disconnect();
        return isIn!.Value;
    }

    private sealed class TestProvider : ISignInVerifier
    {
        /// <summary>
        /// The failure is put into the returned task and not thrown at the call, as with a provider
        /// whose request breaks off.
        /// </summary>
        public Task<bool> VerifyAsync(SignInProof proof, CancellationToken late) =>
            proof.Key == "late" ? Task.FromException<bool>(new IOException()) : Task.FromResult(proof is { SocialUid: "odo", Key: "proof" });
    }
}
