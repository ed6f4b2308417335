using System.Diagnostics;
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
    private const string Loaded = "Application load time";

    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    private string _folder = "";
    private Process? _game;

    public static string[] Programs => Environment.GetEnvironmentVariable("MURVEL_PROGRAMS")?.Split(Path.PathSeparator)
        ?? [Path.GetFullPath("src/Game/bin/Release/net10.0/Murvel.Game")];

    [ParamsSource(nameof(Programs))]
    public string Program { get; set; } = "";

    [IterationSetup]
    public void CreateFolder() => _folder = Directory.CreateTempSubdirectory("murvel-start").FullName;

    [IterationCleanup]
    public void CleanUp()
    {
        _game?.Kill();
        _game?.WaitForExit();
        _game?.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Benchmark]
    public void Start()
    {
        var log = Path.Combine(_folder, "output_log4net.txt");
        _game = Process.Start(Program, ["--data", _folder, "--language", "English"]);
        for (var watch = Stopwatch.StartNew(); !File.Exists(log) || !File.ReadAllText(log).Contains(Loaded); Thread.Sleep(10))
        {
            if (_game.HasExited || watch.Elapsed > Patience)
                throw new InvalidOperationException($"{Program} has shown no scene.");
        }
    }
}
