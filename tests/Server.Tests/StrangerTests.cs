/*
 * Sends a test server too many, too large, outdated, forged or slow requests, and starts it on
 * damaged or older files, to check the exact refusal and that good players still get through. Most
 * tests talk to the server of InitializeAsync through paths of the form main/uid/key/command, and
 * ErrorAsync picks the error out of a reply. The limits in _newAccounts and _reserve are read when
 * the server's options are built, so a test that changes one restarts the server afterwards.
 * ArchiveOf and SlowContent make the unusual saves and uploads.
 */
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Tests;

/// <summary>What somebody can do to the server who means it harm, and what becomes of damaged data.</summary>
public sealed class StrangerTests : IAsyncLifetime
{
    /// <summary>
    /// Address prefix of a player with the uid "ann" and the key "key"; tests append the name of a
    /// command.
    /// </summary>
    private const string Key = "main/ann/key/";

    private TestServer _server = null!;
    /// <summary>
    /// The options lambda captures the instance and not the value, so a new value counts from the
    /// next RestartAsync on.
    /// </summary>
    private int _newAccounts = 5;
    private long _reserve;

    private string AnnsFolder => PlayerFolder.Of(_server.DataFolder, "ann");

    public async ValueTask InitializeAsync() => _server = await TestServer.StartAsync(options => options with { NewAccountsPerMinute = _newAccounts, DiskReserve = _reserve });

    public ValueTask DisposeAsync() => _server.DisposeAsync();

    [Fact]
    public async Task OneCallerMakesOnlyAFewAccounts()
    {
        var first = await _server.LoginAsync();
        // The login above and these four sessions use up the limit of five, so the next attempts
        // are the sixth and later.
        for (var i = 0; i < 4; i++)
            await _server.StartSessionAsync($"main/made-up-{i}/key/");

        Assert.Equal("too many accounts", (string?)JsonNode.Parse(await _server.GetAsync("auth/login"))!["error"]);
        Assert.Equal("access denied", await ErrorAsync("main/one-more/key/get_session_token"));
        // The limit holds for new accounts, and one made before it was reached goes on working.
        Assert.Equal("no meta", (string?)(await _server.PostAsync(first + "get_meta"))["result"]);
    }

    [Theory]
    [InlineData("127.0.0.1", 4)]
    [InlineData("10.0.0.1", 1)]
    [InlineData(null, 1)]
    public async Task BehindAProxyEachPlayerHasAnAddressOfTheirOwn(string? proxy, int accounts)
    {
        await using var server = await TestServer.StartAsync(options =>
            options with { NewAccountsPerMinute = 1, Proxy = proxy is null ? null : IPAddress.Parse(proxy) });
        var made = 0;
        for (var i = 0; i < 4; i++)
        {
            using var http = new HttpClient { DefaultRequestHeaders = { { "X-Forwarded-For", $"10.0.0.{i}" } } };
            made += (await http.GetStringAsync(new Uri(server.Address, "auth/login"))).Contains("too many accounts") ? 0 : 1;
        }

        Assert.Equal(accounts, made);
    }

    [Fact]
    public async Task AHostThatIsNoneIsTheCallersMistake()
    {
        using var request = new HttpRequestMessage(HttpMethod.Get, new Uri(_server.Address, "static/client_config.json"));
        // The port 99999 is above 65535, the highest there is. Adding the header without
        // validation lets the client send it as it stands.
        Assert.True(request.Headers.TryAddWithoutValidation("Host", "host:99999"));
        using var http = new HttpClient();
        using var response = await http.SendAsync(request, TestContext.Current.CancellationToken);
        Assert.Equal(HttpStatusCode.BadRequest, response.StatusCode);
    }

    /// <summary>
    /// The lengths lie over the limit of a field or of a whole body: 200 characters are a bad
    /// field, while 20,000 in a command that takes little data already make a broken request. The
    /// sdat_local field is refused by its own name at 4,500,000.
    /// </summary>
    [Theory]
    [InlineData("save", "progress_id", 200, "bad field progress_id")]
    [InlineData("get_meta", "anything", 20_000, "broken request")]
    [InlineData("set_restore", "uid_local", 200, "bad field uid_local")]
    [InlineData("set_restore", "sdat_local", 4_500_000, "bad field sdat_local")]
    public async Task EveryFieldAndBodyHasALimit(string command, string field, int length, string error)
    {
        var (account, text) = (await _server.LoginAsync(), new string('x', length));

        var reply = command == "save"
            ? await _server.SaveAsync(account, [1], 1, (field, text))
            : await _server.PostAsync(account + command, new FormUrlEncodedContent([new(field, text)]));

        Assert.Equal(error, (string?)reply["error"]);
        // A login alone makes no players folder, so its absence shows that the refused request
        // stored nothing there.
        Assert.False(Directory.Exists(Path.Combine(_server.DataFolder, "players")));
        Assert.Equal("access denied", await ErrorAsync($"main/{new string('u', 200)}/key/get_session_token"));
    }

    [Theory]
    [InlineData("get")]
    [InlineData("get_meta")]
    [InlineData("set_restore")]
    [InlineData("get_personal_config")]
    public async Task EveryCommandOfAPlayerNeedsTheCurrentSession(string command)
    {
        var account = await _server.LoginAsync();
        // The token must be read before the second StartSessionAsync, which puts a new one in its
        // place.
        var old = _server.TokenOf(account);
        await _server.StartSessionAsync(account);

        // A token that was once good and an empty one must get the same answer.
        foreach (var token in (string[])[old, ""])
            Assert.Equal("session expire", await ErrorAsync(account + command, new FormUrlEncodedContent([new("sessionToken", token)])));
    }

    [Fact]
    public async Task TheAccountFileOfAnEarlierServerStillOpensWithItsKeyAndSession()
    {
        // Nobody has logged in as Ann yet, so the test makes her folder itself.
        Directory.CreateDirectory(AnnsFolder);
        // The file holds SHA-256 hashes and not the secrets. The path's "key" and the query's
        // "token" must hash to these values to be let in.
        var record = new { Uid = "ann", AuthHash = SHA256.HashData("key"u8), SessionHash = SHA256.HashData("token"u8) };
        await File.WriteAllTextAsync(Path.Combine(AnnsFolder, "account.json"), JsonSerializer.Serialize(record));

        Assert.Equal("access denied", await ErrorAsync("main/ann/guess/get_session_token"));
        Assert.Equal("no meta", (string?)(await _server.PostAsync(Key + "get_meta?sessionToken=token"))["result"]);
    }

    /// <summary>
    /// The account file is unreadable text, then JSON without its fields, and for null no such file
    /// is written. The database is ruined in each case, so the key can be checked only against the
    /// save.
    /// </summary>
    [Theory]
    [InlineData("garbage")]
    [InlineData("{}")]
    [InlineData(null)]
    public async Task AnAccountWhoseRecordIsLostOpensOnlyWithTheKeyInItsSave(string? accountFile)
    {
        await _server.StartSessionAsync(Key);
        // The archive itself carries the player's key, which is what the server can still compare
        // with once its own records are gone.
        await _server.SaveAsync(Key, ArchiveOf("""{"player":{"auth":"key"}}"""), 1);
        await _server.RestartAsync(whileDown: () =>
        {
            // The database is overwritten while the server is down, so that the next start finds
            // 5000 question marks instead of a database.
            File.WriteAllText(Path.Combine(_server.DataFolder, "server.db"), new string('?', 5000));
            if (accountFile is not null)
                File.WriteAllText(Path.Combine(AnnsFolder, "account.json"), accountFile);
        });

        Assert.Equal("access denied", await ErrorAsync("main/ann/guess/get_session_token"));
        await _server.StartSessionAsync(Key);
        // Revision 1 shows that the save outlived the loss of the account record.
        Assert.Equal(1, (int?)(await _server.PostAsync(Key + "get_meta"))["revision"]);
        // The ruined database is set aside under a name ending in .broken, and a single such file
        // is expected.
        Assert.Single(Directory.GetFiles(_server.DataFolder, "*.broken"));
    }

    [Fact]
    public async Task TheSaveOfAReplacedProgressIsKeptHoweverManyFollow()
    {
        await _server.StartSessionAsync(Key);
        await _server.SaveAsync(Key, [1, 2, 3], 100);
        // Each save has another progress id, so it replaces the one before. After 15 rounds "other
        // 14" is current, and 15 saves have been replaced: revision 100 and "other 0" to "other
        // 13".
        for (var i = 0; i < 15; i++)
            await _server.SaveAsync(Key, [9], 0, ("progress_id", $"other {i}"));

        var kept = Directory.GetFiles(Path.Combine(AnnsFolder, "replaced")).Select(SaveFile.Read).ToList();
        // The oldest replaced save has the highest revision and must still be there, although ten
        // files are kept out of fifteen. The latest replaced one, "other 13", must be there too.
        Assert.Equal([1, 2, 3], kept.Single(save => save!.Revision == 100)!.Archive);
        Assert.Contains(kept, save => save!.ProgressId == "other 13");
        Assert.Equal(10, kept.Count);
    }

    [Fact]
    public async Task AnUploadThatANewerSessionHasOvertakenIsRefused()
    {
        await _server.StartSessionAsync(Key);
        var rest = new TaskCompletionSource();
        // The task is not awaited here: the upload stays open, short of its last byte, until rest
        // is completed.
        var late = _server.SaveAsync(Key, new byte[700_000], 1, upload: content => new SlowContent(content, rest.Task));
        await Task.Delay(300, TestContext.Current.CancellationToken); // Its session is still good when it begins.

        await _server.StartSessionAsync(Key);
        await _server.SaveAsync(Key, [1], 1, ("progress_id", "newer"));
        // The last byte is let go after the newer session and its save, so the session has to be
        // checked again once the body is complete.
        rest.SetResult();
        Assert.Equal("session expire", (string?)(await late)["error"]);
        // The error alone would not show that nothing was written; the progress id does.
        Assert.Equal("newer", (string?)(await _server.PostAsync(Key + "get_meta"))["progress_id"]);
    }

    [Fact]
    public async Task SlowUploadsHoldUpOnlyTheirOwnNetwork()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Other systems have only one address of their own.");
        // Ten logins come from one address, more than the usual five of these tests allow. The
        // restart makes the new limit count.
        _newAccounts = int.MaxValue;
        await _server.RestartAsync();
        var accounts = await Task.WhenAll(Enumerable.Range(0, 10).Select(_ => _server.LoginAsync()));
        var rest = new TaskCompletionSource();
        // ToList starts the nine uploads at once; without it the lazy query would send nothing
        // until it was enumerated at the end.
        var slow = accounts[1..].Select(account => _server.SaveAsync(account, new byte[700_000], 1, upload: content => new SlowContent(content, rest.Task))).ToList();
        await Task.Delay(300, TestContext.Current.CancellationToken);

        var neighbour = _server.SaveAsync(accounts[0], new byte[700_000], 1, from: IPAddress.Parse("127.0.0.2"));
        // The neighbour must finish while the nine are still held, because rest is completed
        // afterwards. The time limit turns a blocked upload into a failure instead of a hang.
        Assert.Equal("ok", (string?)(await neighbour.WaitAsync(TimeSpan.FromSeconds(50), TestContext.Current.CancellationToken))["result"]);
        rest.SetResult();
        // The continuation swallows the outcome of each slow upload, since the server may have
        // ended it and a failure there must not fail the test.
        await Task.WhenAll(slow.Select(upload => upload.ContinueWith(static _ => { }, TaskScheduler.Default))); // Nobody may be that slow.
    }

    [Fact]
    public async Task NewPlayersLeaveTheRestOfTheDiskToTheOthers()
    {
        var account = await _server.LoginAsync();
        // This account has a save before the restart and the newcomer has merely logged in, which
        // is the difference the assertions below rest on.
        await _server.SaveAsync(account, [1], 1);
        var newcomer = await _server.LoginAsync();
        // No disk has this much free space, so after the restart the reserve counts as already
        // touched.
        _reserve = long.MaxValue;
        await _server.RestartAsync();

        Assert.Equal("ok", (string?)(await _server.SaveAsync(account, [2], 2))["result"]);
        Assert.Equal("no room for new players", (string?)(await _server.SaveAsync(newcomer, [1], 1))["error"]);
        Assert.Equal("access denied", await ErrorAsync("main/one-more/key/get_session_token"));
        byte[] data = [1];
        // Length and checksum fit the single byte, so the refusal comes from the lack of room and
        // not from a bad form.
        using var replay = new MultipartFormDataContent
        {
            { new ByteArrayContent(data), "data", "data.dat" }, { new StringContent("raid"), "key" },
            { new StringContent("1"), "length" }, { new StringContent($"{BinaryHash.Hash(data)}"), "checksum" },
        };
        Assert.Equal("no room for replays", await ErrorAsync(account + "save_replay", replay));
    }

    /// <summary>A few kilobytes can unpack to a tree of a hundred megabytes.</summary>
    [Fact]
    public async Task WhatOthersSeeOfASaveIsTakenOutOnce()
    {
        // Nearly two million empty arrays are more than 5 MB of JSON, and the repetition packs
        // them into less than 30,000 bytes.
        var bomb = ArchiveOf("""{"player":{"name":"Bomb","x":[""" + string.Join(',', Enumerable.Repeat("[]", 1_900_000)) + "]}}");
        Assert.True(bomb.Length < 30_000);
        var profiles = new ProfileStore(_server.DataFolder, TimeProvider.System);
        await profiles.TryStoreAsync("bomb", new StoredSave { ProgressId = "p", Revision = 1, Archive = bomb });
        // The first lookup may do the costly unpacking; the second is the one measured.
        await profiles.FindPublicAsync("bomb");

        var before = GC.GetAllocatedBytesForCurrentThread();
        // The counter covers the current thread alone, so it is read again before the await, after
        // which the code could go on elsewhere. Fewer than 10,000 bytes leave no room for
        // unpacking the archive again.
        var view = profiles.FindPublicAsync("bomb");
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 10_000);
        Assert.Contains("Bomb", await view);
    }

    [Fact]
    public async Task NoOtherUserOfTheComputerCanReadTheData()
    {
        await _server.SaveAsync(await _server.LoginAsync(), [1], 1);
        // Windows has no Unix file modes, and GetUnixFileMode throws there.
        if (OperatingSystem.IsWindows())
            return;

        const UnixFileMode others = UnixFileMode.GroupRead | UnixFileMode.OtherRead;
        // The data folder itself is appended, because GetFiles returns files and no folders.
        foreach (var path in Directory.GetFiles(_server.DataFolder, "*", SearchOption.AllDirectories).Append(_server.DataFolder))
            Assert.True((File.GetUnixFileMode(path) & others) == 0, path);
    }

    /// <summary>Sends the first half, and the other once something has happened.</summary>
    private sealed class SlowContent(byte[] content, Task rest) : HttpContent
    {
        protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context)
        {
            // All but the last byte is sent and flushed, so the server holds nearly the whole body
            // and still can't finish reading it until rest completes.
            await stream.WriteAsync(content.AsMemory(..^1));
            await stream.FlushAsync();
            await rest;
            await stream.WriteAsync(content.AsMemory(^1..));
        }

        /// <summary>
        /// Knowing the length lets the request announce it up front, so the server can tell that a
        /// byte is still to come.
        /// </summary>
        protected override bool TryComputeLength(out long length)
        {
            length = content.Length;
            return true;
        }
    }

    private static byte[] ArchiveOf(string json)
    {
        var (bytes, archive) = (Encoding.UTF8.GetBytes(json), Array.Empty<byte>());
        // The inner call runs first: it fills the array, which it can replace through the ref, and
        // returns the length in use. Resize then cuts the array to that length, so no unused tail
        // gets into the save.
        Array.Resize(ref archive, CryptoApi.CompressToBuffer(bytes, bytes.Length, ref archive));
        return archive;
    }

    /// <summary>
    /// Gives null when the reply has no error, so a test can tell success from refusal by this
    /// value.
    /// </summary>
    private async Task<string?> ErrorAsync(string path, HttpContent? content = null) => (string?)(await _server.PostAsync(path, content))["error"];
}
