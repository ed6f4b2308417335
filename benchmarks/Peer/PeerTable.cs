using System.Diagnostics;
using Murvel.Benchmarks.Locations;
using Murvel.Model.Core;
using Murvel.Playing;

namespace Murvel.Benchmarks.Peer;

/// <summary>
/// The published game beside another that a player may know, if that is installed: both in turns, in the same run and on the same display,
/// since only the ratios say something. The other one's figures depend on its world, so it plays in several, and the medians count.
/// </summary>
internal static class PeerTable
{
    /// <summary>How often each world is played in.</summary>
    private const int Rounds = 2;

    private static readonly int[] Seeds = [1, 2, 3];

    private static readonly TimeSpan PlayTime = TimeSpan.FromSeconds(15);

    public static void Print()
    {
        var folder = Directory.CreateTempSubdirectory("murvel-peer").FullName;
        var peers = PeerGame.Program is null ? [] : Seeds.Select(static seed => new PeerGame(seed)).ToArray();
        using (var game = new GameProcess(GameProcess.PlayedBuild, folder))
            Measure(game.Start, TimeSpan.FromSeconds(4)); // Our world has to exist, as the others do.
        using var home = OpenHome();

        var (ours, others) = (new List<Figures>(), new List<Figures>());
        for (var run = 0; run < Rounds * Seeds.Length; run++)
        {
            using (var game = new GameProcess(GameProcess.PlayedBuild, folder))
                ours.Add(Measure(game.Start, PlayTime));
            ours[^1] = ours[^1] with { Rate = MeasureFrames(home) };
            if (peers.Length == 0)
                continue;
            var peer = peers[run % peers.Length];
            others.Add(Measure(peer.Start, PlayTime) with { Rate = peer.ReadRate() });
            peer.End();
        }

        foreach (var peer in peers)
            peer.Dispose();
        Directory.Delete(folder, recursive: true);

        Console.WriteLine($"{"",-40}{"ours",10}{"Minetest",12}{"ratio",8}   {"aim",-14}each run: ours | Minetest");
        Row("start until the player can walk", "s", "at most 1.2", static run => run.Start);
        Row("frames a second, home, lowest level", "", "at least 1.5", static run => run.Rate);
        Row("memory after 15 s", "MB", "less than 1", static run => run.Memory);
        if (peers.Length == 0)
            Console.WriteLine("Minetest isn't installed here (Debian's package minetest).");

        void Row(string what, string unit, string aim, Func<Figures, double> figure)
        {
            var (own, other) = (ours.ConvertAll(run => figure(run)), others.ConvertAll(run => figure(run)));
            Console.Write($"{what,-40}{Median(own),7:F1} {unit,-2}");
            Console.Write(other.Count > 0 ? $"{Median(other),9:F1} {unit,-2}{Median(own) / Median(other),8:F2}" : $"{"",20}");
            Console.WriteLine($"   {aim,-14}{List(own)} | {List(other)}");
        }
    }

    private static Figures Measure(Func<Process> start, TimeSpan play)
    {
        var watch = Stopwatch.StartNew();
        var game = start();
        var seconds = watch.Elapsed.TotalSeconds;
        Thread.Sleep(play);
        game.Refresh();
        return new Figures(seconds, game.WorkingSet64 / 1e6, Rate: 0);
    }

    private static PlaySession OpenHome()
    {
        var play = PlaySession.AtHome(options: new PlayOptions { Draws = true });
        play.Game.QualityManager.Setup((int)QualityType.Low);
        return play.Pass(4);
    }

    /// <summary>
    /// The game itself draws no more than its settings allow, so the frames are asked for one after another. The best of as many and as long
    /// parts as the other game's report has.
    /// </summary>
    private static double MeasureFrames(PlaySession play)
    {
        var best = 0.0;
        for (var left = PlayTime; left > TimeSpan.Zero; left -= PeerGame.ReportPeriod)
        {
            var (watch, frames) = (Stopwatch.StartNew(), 0);
            for (; watch.Elapsed < PeerGame.ReportPeriod; frames++)
                play.DrawFrame();
            best = Math.Max(best, frames / watch.Elapsed.TotalSeconds);
        }

        return best;
    }

    private static double Median(List<double> values)
    {
        var sorted = values.Order().ToArray();
        return (sorted[(sorted.Length - 1) / 2] + sorted[sorted.Length / 2]) / 2;
    }

    private static string List(List<double> values) => string.Join(' ', values.Select(static value => $"{value:G3}"));

    private sealed record Figures(double Start, double Memory, double Rate);
}
