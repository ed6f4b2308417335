/*
 * Puts a test server under load with players who each save a changing archive about once a second,
 * and checks that the server ends up holding each player's own last save. The test starts one
 * PlayAsync per player at the same time; they share only the server, and each checks its own
 * replies and stored data. The times they return are merged into a diagnostic line, so speed is
 * reported but fails nothing.
 */
using System.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Tests;

/// <summary>Many players who save every second. MURVEL_LOAD="500 60" runs 500 of them for a minute.</summary>
public sealed class LoadTests
{
    private const int ArchiveSize = 100_000; // Of a player after some weeks.

    [Fact]
    public async Task NoProfileIsLostOrMixedUp()
    {
        // Players first, then seconds. Both must be given, since load[1] is read as well.
        var load = (Environment.GetEnvironmentVariable("MURVEL_LOAD") ?? "100 3").Split(' ').Select(int.Parse).ToArray();
        ThreadPool.SetMinThreads(64, 64); // As the server does when it runs alone.
        await using var server = await TestServer.StartAsync();
        var watch = Stopwatch.StartNew();
        var latencies = await Task.WhenAll(Enumerable.Range(0, load[0]).Select(player => PlayAsync(server, player, load[1])));

        var all = latencies.SelectMany(times => times).Order().ToArray();
        // Picked by index from the sorted times: of 300 saves, the median is all[150] and the 99 %
        // mark all[297].
        var (seconds, median, most) = (watch.Elapsed.TotalSeconds, all[all.Length / 2], all[all.Length * 99 / 100]);
        TestContext.Current.SendDiagnosticMessage(
            $"{load[0]} players, {all.Length} saves in {seconds:F1} s: {all.Length / seconds:F0} a second, median {median:F1} ms, 99 % within {most:F1} ms");
    }

    /// <summary>Gives how long each save took, in milliseconds.</summary>
    private static async Task<List<double>> PlayAsync(TestServer server, int player, int seconds)
    {
        var account = await server.LoginAsync();
        var token = server.TokenOf(account);
        var archive = new byte[ArchiveSize];
        new Random(player).NextBytes(archive);
        var times = new List<double>();
        await Task.Delay(Random.Shared.Next(1000));
        for (var revision = 1; revision <= seconds; revision++)
        {
            // Makes the bytes differ from the revision before, so a stale save would fail the hash
            // comparison at the end.
            archive[^1]++;
            var watch = Stopwatch.StartNew();
            var reply = await server.SaveAsync(account, archive, revision, ("progress_id", $"{player}"), ("sessionToken", token));
            times.Add(watch.Elapsed.TotalMilliseconds);
            Assert.Equal("ok", (string?)reply["result"]);
            // Waits only for the rest of the second. After a save of 1300 ms that would be -300,
            // which Task.Delay refuses, so it is held at 0.
            await Task.Delay(Math.Max(0, 1000 - (int)watch.ElapsedMilliseconds));
        }

        var meta = await server.PostAsync(account + "get_meta");
        Assert.Equal(($"{player}", seconds), ((string?)meta["progress_id"], (int?)meta["revision"]));
        var stored = Convert.FromBase64String((string)(await server.PostAsync(account + "get"))["data"]!);
        Assert.Equal(BinaryHash.Hash(archive), BinaryHash.Hash(stored));
        return times;
    }
}
