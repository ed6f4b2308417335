using Murvel.Client.Support;
using Murvel.Platform.Stages;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Support;

public sealed class BenchmarkTests
{
    [Theory]
    [InlineData(30, 0, 1)]
    [InlineData(61, 0, 0)]
    [InlineData(0, 61, 1)]
    [InlineData(0, 60, 0)]
    [InlineData(30, 90, 1)]
    [InlineData(0, 0, 0)]
    public void ASecondCountsOnceIfItsFrameRateIsWithinTheLimits(int min, int max, int expected)
    {
        var fps = new FpsBenchmarkMetric(new BenchmarkMetricDescription("fps", []));
        var count = new FpsCountBenchmarkMetric(new("count", new RawNode { ["min_fps"] = min, ["max_fps"] = max }), inPercent: false);
        count.Init(fps);
        for (var i = 0; i < 64; i++)
            fps.Update(1f / 60);
        count.Update(1);
        Assert.Equal(expected, count.Value);
    }

    [Fact]
    public void ASumThatContainsItselfIsRefused()
    {
        static SumBenchmarkMetric Sum(string id, string part) => new(new(id, new RawNode { ["metric_ids"] = new RawList([part]) }));
        List<BenchmarkMetric> metrics = [Sum("a", "b"), Sum("b", "a")];
        ((SumBenchmarkMetric)metrics[0]).Init(metrics);
        Assert.Throws<InvalidDataException>(() => ((SumBenchmarkMetric)metrics[1]).Init(metrics));
    }

    [Fact]
    public void TextsOfTheGameDontBreakTheTableOfRecords()
    {
        var recorder = new BenchmarkRecorder(new("run", []), new BenchmarkingMetrics(), new Stage(), verbose: false) { Quality = 2 };
        recorder.Record("started");
        recorder.Record("loaded", "a\tb\nc");
        Assert.Equal("log\tlog2\tframe\tquality\t\nstarted\t\t0\t2\t\nloaded\ta b c\t0\t2\t\n", BenchmarkRecorderCsvSerializer.SerializeToString(recorder));
    }

    [Fact]
    public void AScenarioThatFailsEndsTheGameAndSaysWhy()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        File.WriteAllText(Path.Combine(folder, "benchmark_system.json"), "{}");
        File.WriteAllText(Path.Combine(folder, "benchmark_metrics.json"), "{}");
        File.WriteAllText(
            Path.Combine(folder, "benchmark_scenarios.json"), """{"windows": {"type": "load_dialogs", "include_dialogs": ["settings", "nowhere"]}}""");
        using var play = PlaySession.AtHome(options: new PlayOptions
        {
            Settings = settings => settings with
            {
                Development = settings.Development with { Benchmark = new BenchmarkStarter(folder, "windows") },
            },
        });

        play.ExpectError("There is no window nowhere");
        play.Until(() => play.HasQuit);
        var benchmark = play.Game.BenchmarkingController;
        Assert.Equal("Fatal exception", benchmark.Failure);
        Assert.Contains("There is no window nowhere", File.ReadAllText(Path.Combine(benchmark.OutputFolder, "report.md")));
        Assert.Contains("Fatal exception", File.ReadAllText(Path.Combine(benchmark.OutputFolder, "windows.csv")));
    }
}
