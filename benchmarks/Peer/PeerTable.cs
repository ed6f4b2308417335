using System.Diagnostics;
using Murvel.Benchmarks.Locations;
using Murvel.Model.Core;
using Murvel.Playing;

namespace Murvel.Benchmarks.Peer;

/// <summary>
/// The published game beside another that a player may know, if that is installed: both in turns, in the same run and on the same display,
/// since only the ratios say something. A busy computer makes all slower, so the best of several runs counts.
/// </summary>
internal static class PeerTable
{
    private const int Runs = 5;

    private static readonly TimeSpan PlayTime = TimeSpan.FromSeconds(15);

    public static void Print()
    {
        var folder = Directory.CreateTempSubdirectory("murvel-peer").FullName;
        using var peer = PeerGame.Program is null ? null : new PeerGame();
        StartOurs(folder, TimeSpan.FromSeconds(4)); // The world has to exist, as that of the other does.

        var (ours, others) = (new Figures(), new Figures());
        for (var run = 0; run < Runs; run++)
        {
            ours.Add(StartOurs(folder, run == 0 ? PlayTime : TimeSpan.Zero));
            if (peer is null)
                continue;
            others.Add(Measure(peer.Start, run == 0 ? PlayTime : TimeSpan.Zero));
            if (run == 0)
                others.Rate = peer.ReadRate();
            peer.End();
        }

        ours.Rate = MeasureFrames();
        Directory.Delete(folder, recursive: true);

        Console.WriteLine($"{"",-40}{"ours",10}{"Minetest",12}{"ratio",8}   aim");
        Row("start until the player can walk", ours.Start, others.Start, "s", "at most 1.2");
        Row("frames a second, home, lowest level", ours.Rate, others.Rate, "", "at least 1.5");
        Row("memory after 15 s", ours.Memory, others.Memory, "MB", "less than 1");
        if (peer is null)
            Console.WriteLine("Minetest isn't installed here (Debian's package minetest).");
    }

    private static (double Start, double Memory) StartOurs(string folder, TimeSpan play)
    {
        using var game = new GameProcess(GameProcess.PlayedBuild, folder);
        return Measure(game.Start, play);
    }

    private static (double Start, double Memory) Measure(Func<Process> start, TimeSpan play)
    {
        var watch = Stopwatch.StartNew();
        var game = start();
        var seconds = watch.Elapsed.TotalSeconds;
        if (play == TimeSpan.Zero)
            return (seconds, double.PositiveInfinity);
        Thread.Sleep(play);
        game.Refresh();
        return (seconds, game.WorkingSet64 / 1e6);
    }

    /// <summary>The game itself draws no more than 30, so the frames are asked for one after another.</summary>
    private static double MeasureFrames()
    {
        using var play = PlaySession.AtHome(options: new PlayOptions { Draws = true });
        play.Game.QualityManager.Setup((int)QualityType.Low);
        play.Pass(4);
        var best = 0.0;
        for (var run = 0; run < Runs; run++)
        {
            var (watch, frames) = (Stopwatch.StartNew(), 0);
            for (; watch.Elapsed < TimeSpan.FromSeconds(3); frames++)
                play.DrawFrame();
            best = Math.Max(best, frames / watch.Elapsed.TotalSeconds);
        }

        return best;
    }

    private static void Row(string what, double ours, double others, string unit, string aim) =>
        Console.WriteLine(double.IsFinite(others)
            ? $"{what,-40}{ours,7:F1} {unit,-2}{others,9:F1} {unit,-2}{ours / others,8:F2}   {aim}"
            : $"{what,-40}{ours,7:F1} {unit,-2}{"",12}{"",8}   {aim}");

    private sealed class Figures
    {
        public double Start { get; private set; } = double.PositiveInfinity;

        public double Memory { get; private set; } = double.PositiveInfinity;

        public double Rate { get; set; } = double.PositiveInfinity;

        public void Add((double Start, double Memory) run) =>
            (Start, Memory) = (Math.Min(Start, run.Start), Math.Min(Memory, run.Memory));
    }
}
