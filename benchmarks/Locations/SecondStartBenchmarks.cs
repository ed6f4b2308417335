using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Murvel.Fixtures;
using Murvel.Platform.Assets;
using Murvel.Platform.Stages;

namespace Murvel.Benchmarks.Locations;

/// <summary>
/// Meshes, textures and sounds may add a third to a second start, which makes them a quarter of it. The ratio is an upper bound, as
/// the game builds them while it does other work. Icons and portraits aren't counted. Needs a display.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, warmupCount: 1, iterationCount: 7)]
public class SecondStartBenchmarks
{
    private readonly Content _content = FixtureContent.Create();
    private string _folder = "";
    private string[] _addresses = [];
    private GameProcess? _game;

    private string ListPath => Directory.GetFiles(_folder, "start_assets.txt", SearchOption.AllDirectories).Single();

    [GlobalSetup]
    public void StartOnce()
    {
        _folder = Directory.CreateTempSubdirectory("murvel-start").FullName;
        using var first = new GameProcess(GameProcess.PlayedBuild, _folder);
        first.Start();

        // It writes the list and its save just after the scene has appeared.
        Thread.Sleep(TimeSpan.FromSeconds(3));
        _addresses = File.ReadAllLines(ListPath);
    }

    [IterationCleanup]
    public void EndGame()
    {
        _game?.Dispose();
        _game = null;

        // The game may have been ended while it wrote the list anew.
        File.WriteAllLines(ListPath, _addresses);
    }

    [GlobalCleanup]
    public void CleanUp() => Directory.Delete(_folder, recursive: true);

    [Benchmark(Baseline = true)]
    public void SecondStart() => (_game = new GameProcess(GameProcess.PlayedBuild, _folder)).Start();

    [Benchmark]
    public object?[] ItsAssetsAlone()
    {
        var assets = new Stage(_content).Assets;
        assets.Prepare(_addresses);
        return Array.ConvertAll(_addresses, assets.Load<object>);
    }
}
