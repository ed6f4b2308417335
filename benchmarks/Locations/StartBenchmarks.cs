using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;

namespace Murvel.Benchmarks.Locations;

/// <summary>
/// From the start of the process until a new player's scene is loaded. MURVEL_PROGRAMS lists the built programs to compare,
/// as PATH lists folders; home may take 1.5 times as long as the clearing did in commit 10d6cc0. Needs a display.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, warmupCount: 1, iterationCount: 7)]
public class StartBenchmarks
{
    private string _folder = "";
    private GameProcess _game = null!;

    public static string[] Programs =>
        Environment.GetEnvironmentVariable("MURVEL_PROGRAMS")?.Split(Path.PathSeparator) ?? [GameProcess.PlayedBuild];

    [ParamsSource(nameof(Programs))]
    public string Program { get; set; } = "";

    [IterationSetup]
    public void CreateFolder()
    {
        _folder = Directory.CreateTempSubdirectory("murvel-start").FullName;
        _game = new GameProcess(Program, _folder);
    }

    [IterationCleanup]
    public void CleanUp()
    {
        _game.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Benchmark]
    public void Start() => _game.Start();
}
