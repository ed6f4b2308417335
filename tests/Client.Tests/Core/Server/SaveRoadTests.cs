/*
 * Plays complete games against a GameServer in the same process and checks that progress survives
 * failures, kills and changes of device. Each device is a subfolder of one temporary folder:
 * starting a game on the same subfolder again is a restart, and copying the files of another one
 * gives a second device with the same account. Road.Troubles decides per command what goes wrong,
 * where null lets it through. Tests wait for IsSaved or IsStored before they go on, and
 * AssertServerHas looks at the server's copy through a fresh device.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Murvel.Client.Core;
using Murvel.Platform.Diagnostics;
using Murvel.Server;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Core;

/// <summary>Whole games against the real server: whatever happens on the way, nothing that the player did is lost.</summary>
public sealed class SaveRoadTests : IAsyncLifetime
{
    private readonly string _folder = Directory.CreateTempSubdirectory("murvel").FullName;
    private readonly List<string> _serverLog = [];
    /// <summary>
    /// Set by InitializeAsync, which xUnit awaits before the test; every test gets its own
    /// instance, and so its own server and folder.
    /// </summary>
    private GameServer _server = null!;

    /// <summary>What can come instead of the reply to a save.</summary>
    public static TheoryData<string, Trouble> Troubles => new()
    {
        { "away", new Trouble(TroubleKind.Away) },
        { "reply lost", new Trouble(TroubleKind.LostReply) },
        { "HTML page", Trouble.Reply("<html><body>Sign in to the hotel's network</body></html>") },
        { "half a JSON", Trouble.Reply("""{"result":"o""") },
        { "nothing", Trouble.Reply("") },
        { "error", Trouble.Reply("""{"error":"try later"}""") },
        { "broken server", Trouble.Reply("""{"result":"ok"}""", HttpStatusCode.InternalServerError) },
    };

    public async ValueTask InitializeAsync() => _server = await GameServer.StartAsync(new GameServerOptions
    {
        DataFolder = Path.Combine(_folder, "server"), Log = _serverLog.Add,
    });

    /// <summary>
    /// The server stops before the folder that holds its data is deleted.
    /// </summary>
    public async ValueTask DisposeAsync()
    {
        await _server.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void ANewPlayerIsSavedHereAndOnTheServerAndFoundAgain()
    {
        var first = NewGame().Start();
        first.Earn();
        first.Until(() => first.IsStored);
        first.Kill();

        var second = NewGame().Start();
        // No reload means that the restarted game went on with its local save.
        Assert.Null(second.ReloadReason);
        Assert.Equal(1, second.Coins);

        var elsewhere = NewGame("tablet", from: "phone").Start();
        Assert.Equal(second.PlayerUid, elsewhere.PlayerUid);
    }

    [Theory]
    [MemberData(nameof(Troubles), DisableDiscoveryEnumeration = true)]
    public void AFailedUploadIsTriedAgainAndCountsOnce(string what, Trouble trouble)
    {
        // The text only labels the row.
        Assert.NotEmpty(what);
        var game = NewGame().Start();
        game.Until(() => game.IsStored);
        var (stored, tries) = (game.Profile.Player.SaveIndex, 0);

        // The counter goes up for save commands alone, because && skips the rest for others. Tries
        // 1 to 3 meet the trouble and the fourth gets through.
        game.Road.Troubles = command => command == "save" && ++tries <= 3 ? trouble : null;
        game.Earn();
        game.Until(() => game.IsStored);

        Assert.Equal(4, tries);
        // Four tries raise the index by one only, even where the server got the save and just its
        // reply was lost.
        Assert.Equal(stored + 1, game.Profile.Player.SaveIndex);
        AssertServerHas(game);
    }

    [Fact]
    public void TheGameGoesOnWithoutTheServerAndCatchesUpAfterAnHour()
    {
        var game = NewGame().Start();
        game.Until(() => game.IsStored);

        game.Road.Troubles = _ => new Trouble(TroubleKind.Away);
        game.Earn();
        game.Play(20);
        Assert.False(game.IsOverdue); // The player doesn't notice yet.
        game.Earn();

        game.Play(3600, frameTime: 5);
        Assert.True(game.IsOverdue);
        game.Until(() => game.IsShown);
        // Taken while the overdue notice is up; the comparison below shows that waiting for the
        // server adds next to nothing to the playing time.
        var playingTime = game.Profile.Player.PlayingTimeTs;

        game.Road.Troubles = _ => null;
        game.PressRetry();
        // Tiny frames keep the game's clock slow while real time passes: 1000 of them add 2
        // seconds, within the tolerance of 5.
        game.Until(() => game.IsStored && !game.IsOverdue, frameTime: 0.002f); // However long a busy machine takes to answer.
        Assert.Equal(playingTime, game.Profile.Player.PlayingTimeTs, tolerance: 5);
        Assert.Equal(2, game.Coins);
        AssertServerHas(game);
    }

    /// <summary>A player with a bad network and a phone that kills the game whenever it likes.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void NoCoinIsLostWhateverHappens(int seed)
    {
        var random = new Random(seed);
        // Seven troubles and three nulls, so a save gets through undisturbed in 3 of 10 cases on
        // average.
        var troubles = Troubles.Select(row => (Trouble?)row.Data.Item2).Append(null).Append(null).Append(null).ToArray();
        var coins = 0;
        for (var round = 0; round < 15; round++)
        {
            var game = NewGame().Start();
            // Each round restarts from what the killed game left on the disk, and must find the
            // coins of all earlier rounds without a reload.
            Assert.Equal((coins, null), (game.Coins, game.ReloadReason));
            game.Road.Troubles = command => command == "save" ? random.GetItems(troubles, 1)[0] : null;
            for (var left = random.Next(1, 6); left > 0; left--)
            {
                game.Play(random.Next(15));
                if (random.Next(2) == 0)
                    game.CryptoManager.SaveWithinExit(); // Put aside for a moment.
                game.Play(random.Next(3));
                game.Earn();
                coins++;
                // IsStored might take long with this network. A local save has to be enough, as
                // the game may be killed right after it.
                game.Until(() => game.IsSaved);
            }

            game.Kill();
        }
    }

    /// <summary>Otherwise a game that ends in between wouldn't know what it has asked for.</summary>
    [Fact]
    public void ACommandLeavesWhenTheSaveThatWasDemandedWithItIsOnTheDisk()
    {
        var game = NewGame().Start();
        // Makes the save big and slow, so that a command that doesn't wait for it would overtake
        // it.
        for (var i = 0; i < 30_000; i++)
            game.Profile.Player.UidHistory.Add(Guid.NewGuid().ToString()); // It takes a while to compress.
        game.Until(() => game.IsStored);

        double? saved = null;
        // Runs at the moment a command leaves, so it sees the disk as it is then. Had get_meta
        // left before the save was written, it would read 0 coins instead of 1.
        game.Road.Troubles = command =>
        {
            if (command == "get_meta")
                saved = CoinsOnDisk("phone");
            return null;
        };
        game.Earn();
        game.RequestManager.RequestPostToJsonServer(game.UserUrls.UrlServer, CommandType.get_meta, null, (_, _) => { }, log: false);
        game.Until(() => saved is not null && game.IsStored);
        Assert.Equal(1, saved);
    }

    [Fact]
    public void AnotherDeviceTakesTheSessionOver()
    {
        var phone = NewGame().Start();
        phone.Until(() => phone.IsStored);
        var tablet = NewGame("tablet", from: "phone").Start();
        tablet.Earn();
        tablet.Until(() => tablet.IsStored);

        phone.Play(5);
        phone.CryptoManager.SaveWithinExit(); // It doesn't know yet.
        // The save of the phone on its way out must not overwrite the tablet's progress on the
        // server.
        AssertServerHas(tablet);

        phone.Earn();
        // The phone learns of the takeover when it tries to save its next coin.
        phone.Until(() => phone.IsSessionExpired);
        AssertServerHas(tablet);
    }

    [Fact]
    public void TheServersNewerProgressReplacesTheLocalOneAndBothAreKeptAsABackup()
    {
        var phone = NewGame().Start();
        // The phone earns 2 coins and the tablet, which starts from a copy of them, a third. The
        // phone's own folder stays at 2, so its restart has to take the 3 from the server.
        for (var save = 0; save < 2; save++)
        {
            phone.Play(3);
            phone.Earn();
            phone.Until(() => phone.IsStored);
        }

        phone.Kill();
        var tablet = NewGame("tablet", from: "phone").Start();
        tablet.Play(30);
        tablet.Earn();
        tablet.Until(() => tablet.IsStored);
        tablet.Kill();

        var again = NewGame().Start();
        Assert.Contains("out_of_sync_with_remote,", again.ReloadReason);
        Assert.Equal(3, again.Coins);
        // Single fails unless exactly one JSON file lies directly in a folder named backups.
        var backup = File.ReadAllText(Assert.Single(Directory.GetFiles(_folder, "*.json", SearchOption.AllDirectories), IsBackup));
        Assert.Contains("save_sync,out_of_sync_with_remote,", backup);

        static bool IsBackup(string path) => Path.GetFileName(Path.GetDirectoryName(path)) == "backups";
    }

    [Fact]
    public void ASaveOnTheWayOutIsKnownAsOnesOwnLater()
    {
        var game = NewGame().Start();
        for (var save = 0; save < 2; save++)
        {
            game.Play(3);
            game.Earn();
            game.Until(() => game.IsStored);
        }

        game.Play(3);
        game.Until(() =>
        {
            game.CryptoManager.SaveWithinExit(); // Put aside, and taken up again. A busy machine may not make it in the time allowed.
            return game.Log.Any(line => line.Contains("(local: True, remote: True"));
        });

        // From here the server keeps the save of the way out with 2 coins, while the third coin
        // reaches the disk only. The restart must recognise the server's save as its own earlier
        // one and not reload it over the newer local one.
        game.Road.Troubles = _ => new Trouble(TroubleKind.Away);
        game.Play(3);
        game.Earn();
        game.Play(1);
        game.Kill();

        var again = NewGame().Start();
        Assert.Null(again.ReloadReason);
        Assert.Equal(3, again.Coins);
    }

    [Fact]
    public void ASilentServerHoldsTheWayOutUpForAMomentOnly()
    {
        // The system accepts connections for a listening socket, but nobody reads or replies here,
        // so a request hangs until it is given up. Port 0 picks a free port.
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        var game = NewGame().Start();
        game.Until(() => game.IsStored);
        game.UserUrls.UrlV2Server = $"http://{silent.LocalEndpoint}/";
        var watch = Stopwatch.StartNew();
        game.CryptoManager.SaveWithinExit();
        // The lower bound shows that the game did wait for the server, the upper one that it soon
        // stopped.
        Assert.InRange(watch.Elapsed.TotalSeconds, 0.9, 10); // Any other request waits for longer.
        Assert.Contains(game.Log, line => line.Contains("(local: True, remote: False"));
    }

    [Theory]
    [InlineData("127.0.0.1", true)]
    [InlineData("localhost", true)]
    [InlineData("192.0.2.1", false)]
    public async Task AProxyIsForOtherComputersOnly(string host, bool reached)
    {
        using var nobody = new TcpListener(IPAddress.Loopback, 0);
        nobody.Start();
        // The port has to be read before Stop. Afterwards nothing listens there, so whatever goes
        // through the proxy fails and only a direct request can succeed.
        var proxy = new SystemProxy(new WebProxy($"http://{nobody.LocalEndpoint}"));
        nobody.Stop();
        using var http = new HttpClient(new SocketsHttpHandler { Proxy = proxy });
        // Only the host changes; the port stays that of the running server.
        var ping = http.GetStringAsync(new UriBuilder(_server.Address) { Host = host, Path = "ping" }.Uri, TestContext.Current.CancellationToken);
        if (reached)
            Assert.NotEmpty(await ping);
        else
            await Assert.ThrowsAsync<HttpRequestException>(() => ping);
    }

    [Fact]
    public void NoSecretReachesALog()
    {
        var game = NewGame().Start();
        game.Until(() => game.IsStored);
        // A refused save and a fresh login put replies with and without secrets on their way to
        // the logs.
        game.Road.Troubles = command => command == "save" ? Trouble.Reply("""{"error":"no"}""") : null;
        game.Earn();
        game.Play(3);
        game.CryptoManager.LoadProgress(game.PlayerUid, game.PlayerAuth);
        game.Play(5);
        game.RequestManager.FlushRequestStatistics();

        string[] secrets = [game.PlayerUid, game.PlayerAuth, game.SessionToken];
        // An empty secret would be found in every line, and a very short one by chance.
        Assert.All(secrets, secret => Assert.True(secret.Length > 20));
        // Proves that the log covers the login, without which finding no secret would mean little.
        Assert.Contains(game.Log, line => line.Contains("get_session_token"));
        Assert.DoesNotContain(game.Log.Concat(_serverLog), line => secrets.Any(line.Contains));
    }

    /// <summary>
    /// Reads the newest save with a LocalSaveSystem of its own, beside the running game; a profile
    /// without the resource counts as 0.
    /// </summary>
    private double CoinsOnDisk(string device)
    {
        using var saves = new LocalSaveSystem(new SaveFolder(Path.Combine(_folder, device)), new Log());
        saves.Init();
        var profile = JsonToData.Deserealize<ProfileData>(saves.SearchLastSaveData(out _));
        return profile.Player.Resources.TryGetValue("donut", out var coins) ? ((StaticResourceData)coins).Amount : 0;
    }

    private TestGame NewGame(string device = "phone", string? from = null)
    {
        var folder = Path.Combine(_folder, device);
        if (from is not null)
        {
            Directory.CreateDirectory(folder);
            // Copies just the files at the top of the folder, not its subfolders. Copy throws if
            // the target exists, so a device can be filled this way only once.
            foreach (var file in Directory.GetFiles(Path.Combine(_folder, from)))
                File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
        }

        return new TestGame(_server.Address, folder);
    }

    /// <summary>A new device with nothing but the account gets the same progress.</summary>
    private void AssertServerHas(TestGame game)
    {
        var folder = Path.Combine(_folder, $"new {Guid.NewGuid():N}");
        var other = new TestGame(_server.Address, folder) { KnownAccount = (game.PlayerUid, game.PlayerAuth) }.Start();
        // A reload must have happened, as the new folder holds no progress of its own; the coins
        // compared below therefore come from the server.
        Assert.NotNull(other.ReloadReason);
        Assert.Equal(game.Coins, other.Coins);
        Assert.Equal(game.Profile.Player.IdUser, other.Profile.Player.IdUser);
        other.Kill();
    }
}
