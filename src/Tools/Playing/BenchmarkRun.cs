using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Checks;
using Murvel.Tools.Browsing;
using Murvel.Tools.Checks;
using Murvel.Tools.Commands;

namespace Murvel.Tools.Playing;

/// <summary>Has the game run a scenario, or a group of them, and measure itself.</summary>
public static class BenchmarkRun
{
    /// <summary>The environment variable with the key of a chat's bot. It is a secret, so no file holds it.</summary>
    public const string ChatVariable = "MURVEL_BENCHMARK_CHAT";

    /// <summary>Names a channel of that chat.</summary>
    public const string ChannelVariable = "MURVEL_BENCHMARK_CHANNEL";

    public static string DescriptionFolder => Path.Combine(GameContent.ToolsFolder, "benchmarks");

    /// <summary>What can be run. Nothing if the files aren't in order.</summary>
    public static IEnumerable<string> Names => BenchmarkCheck.Check(DescriptionFolder).Count > 0 ? []
        : Describe() is var known ? [.. known.Scenarios.Keys, .. known.Benchmarks.Keys] : [];

    /// <param name="scenarioId">None: the game is played, and can be measured from a panel.</param>
    /// <param name="quality">A level of the graphics; below 0 the scenario says which.</param>
    public static BenchmarkStarter Prepare(string? scenarioId = null, int quality = -1)
    {
        var starter = new BenchmarkStarter(DescriptionFolder, scenarioId, Verbose: scenarioId is not null, quality)
        {
            // The game's own files are gone when it ends.
            ResultsFolder = Path.Combine(Path.GetTempPath(), $"murvel-benchmark-{Environment.ProcessId}"),
        };
        var (key, channel) = (Environment.GetEnvironmentVariable(ChatVariable), Environment.GetEnvironmentVariable(ChannelVariable));
        return string.IsNullOrEmpty(key) || string.IsNullOrEmpty(channel) ? starter
            : starter with { Report = starter.Report with { Receiver = new SlackBot(key, channel) } };
    }

    /// <param name="id">Of a scenario or a group.</param>
    /// <param name="folder">Receives the results; none: a new one among the temporary files.</param>
    public static int Run(string id, string? folder)
    {
        if (!IsInOrder())
            return CommandLine.Failed;

        var known = Describe();
        var group = known.Benchmarks.GetValueOrDefault(id);
        var scenarios = group?.Scenarios ?? [id];
        foreach (var scenario in scenarios)
        {
            if (!known.Scenarios.ContainsKey(scenario))
                return Fail($"There is no scenario {scenario}{Spelling.Suggest(scenario, Names)}");
        }

        if (Environment.GetEnvironmentVariable(ChatVariable) is { Length: > 0 } && Prepare().Report.Receiver is null)
            return Fail($"{ChannelVariable} names no channel for the report");

        var results = folder is null ? Directory.CreateTempSubdirectory("murvel-benchmark-").FullName : Directory.CreateDirectory(folder).FullName;
        var failed = 0;
        foreach (var scenario in scenarios)
        {
            failed |= Run(Prepare(scenario, (int?)group?.QualityType ?? -1), group is null ? results : Path.Combine(results, scenario));
        }

        Console.WriteLine(results);
        return failed;
    }

    /// <summary>Tells what is wrong in the files.</summary>
    public static bool IsInOrder()
    {
        var problems = BenchmarkCheck.Check(DescriptionFolder);
        foreach (var problem in problems)
            Console.Error.WriteLine(problem);
        return problems.Count == 0;
    }

    private static BenchmarkingDescription Describe() => new(DescriptionFolder, new Log());

    private static int Run(BenchmarkStarter starter, string results)
    {
        using var developerGame = new DeveloperGame();
        var benchmark = developerGame.Run(new DevelopmentSettings { Benchmark = starter }).BenchmarkingController;
        Directory.CreateDirectory(results);
        foreach (var file in Directory.GetFiles(benchmark.OutputFolder!))
            File.Move(file, Path.Combine(results, Path.GetFileName(file)), overwrite: true);
        Directory.Delete(starter.ResultsFolder!, recursive: true);

        return benchmark.Failure is { } failure ? Fail($"{starter.ScenarioId}: {failure}")
            : benchmark.IsFinished ? 0
            : Fail($"{starter.ScenarioId}: The window was closed before the end");
    }

    private static int Fail(string message)
    {
        Console.Error.WriteLine(message);
        return CommandLine.Failed;
    }
}
