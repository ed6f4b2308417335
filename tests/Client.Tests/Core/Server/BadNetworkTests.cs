/*
 * Buys the same thing thirty times while requests are lost, delayed or repeated and the server is
 * killed twice, and then compares the client's gold with the server's books. The server runs as a
 * separate process, so that it can be ended without a chance to tidy up. Between its runs the test
 * opens the same database directly, to book the first gold and to read the result.
 */
using System.Diagnostics;
using Murvel.Server;
using Murvel.Server.Core;
using Murvel.Server.Shop;

namespace Murvel.Client.Tests.Core;

/// <summary>The whole game against a server of its own process, over a road that loses, delays and repeats.</summary>
public sealed class BadNetworkTests : IDisposable
{
    private const int Purchases = 30;
    private const int Kills = 2;

    private readonly string _folder = Directory.CreateTempSubdirectory("murvel").FullName;
    private Process? _server;

    private string ServerFolder => Path.Combine(_folder, "server");

    public void Dispose()
    {
        KillServer();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public async Task EachPurchaseIsChargedOnceAndTheGoldEqualsItsLedger()
    {
        // Port 0 lets the system choose a free port. Later starts ask for that same port, because
        // the running game keeps its address.
        var address = StartServer(port: 0);
        using var run = new StartedGame(address, Path.Combine(_folder, "game")).AcceptTerms();
        run.Until(() => run.Game.LoadCompleted);
        var (wallets, price) = (run.Game.GoldShopManager.ServerWallets, run.Game.References!.AfkWelcomeBack.GoldPriceForX2Afk);
        KillServer();
        await WithLedgerAsync(run.Game.PlayerUid, account => account.Wallet.Book("test", "start", 1000));
        StartServer(address.Port);

        var random = new Random(7);
        TroubleKind?[] kinds = [null, null, TroubleKind.Away, TroubleKind.LostReply, TroubleKind.Late, TroubleKind.Repeated];
        // Two of the six entries are null, so about a third of the payments pass undisturbed, as
        // do all other commands.
        run.Road.Troubles = command => command == "spend_money" && kinds[random.Next(kinds.Length)] is { } kind ? new(kind) : null;
        var (delivered, attempts) = (new List<int>(), 0);
        foreach (var purchase in Enumerable.Range(0, Purchases))
            Buy(purchase);

        for (var kill = 1; kill <= Kills; kill++)
        {
            var frames = Random.Shared.Next(10);
            // With 30 purchases and 2 kills the server goes down after 10 and after 20 deliveries.
            // The frames are counted only once that number is reached, so the kill comes up to
            // nine frames later, at a varying point of the next payments.
            run.Until(() => delivered.Count >= kill * Purchases / (Kills + 1) && frames-- <= 0);
            KillServer();
            StartServer(address.Port);
        }

        run.Until(() => delivered.Count == Purchases);
        KillServer();
        // Each number must be there exactly once: a purchase delivered twice fails as surely as a
        // missing one.
        Assert.Equal(Enumerable.Range(0, Purchases), delivered.Order());
        var (gold, ledger) = await WithLedgerAsync(
            run.Game.PlayerUid, account => (account.Wallet.Gold, account.Sql.Value<int>($"SELECT sum(gold) FROM ledger")));
        Assert.All([gold, ledger, wallets.GoldAmount], amount => Assert.Equal(1000 - Purchases * price, amount));

        // A player who is told of a failure tries again, at another time and so with another id.
        void Buy(int purchase) => wallets.RequestBuyX2Afk($"{++attempts}", price, () => delivered.Add(purchase), () => Buy(purchase));
    }

    private async Task<T> WithLedgerAsync<T>(string uid, Func<PlayerAccount, T> work)
    {
        await using var database = Database.Open(ServerFolder);
        return await database.RunAsync(sql => work(new PlayerAccount(sql, uid, 0, TestContent.References)));
    }

    /// <summary>It finds the content folder by itself.</summary>
    private Uri StartServer(int port)
    {
        string[] arguments = [typeof(GameServer).Assembly.Location, "--port", $"{port}", "--data", ServerFolder];
        _server = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        // Reading the first line waits until the server has announced itself; its one word that
        // starts with "http" is the address.
        return new Uri(_server.StandardOutput.ReadLine()!.Split(' ').Single(word => word.StartsWith("http", StringComparison.Ordinal)));
    }

    private void KillServer()
    {
        _server?.Kill();
        // Kill only asks for the end. Without the wait, the next start could find the port or the
        // database still in use.
        _server?.WaitForExit();
        _server?.Dispose();
        _server = null;
    }
}
