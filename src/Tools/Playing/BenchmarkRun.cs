using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Checks;
using Murvel.Tools.Browsing;
using Murvel.Tools.Commands;

namespace Murvel.Tools.Playing;

/// <summary>Has the game run a scenario, or a group of them, and measure itself.</summary>
internal static class BenchmarkRun
{
    /// <summary>The environment variable with a chat's address for incoming messages. It is a secret, so no file holds it.</summary>
    public const string ChatVariable = "MURVEL_BENCHMARK_CHAT";

    /// <summary>Names a channel of that chat.</summary>
    private const string ChannelVariable = "MURVEL_BENCHMARK_CHANNEL";

    public static string DescriptionFolder => Path.Combine(GameContent.ToolsFolder, "benchmarks");

    public static BenchmarkingDescription Describe() => new(DescriptionFolder, new Log());

    /// <param name="id">Of a scenario or a group.</param>
    /// <param name="folder">Receives the results; none: a new one among the temporary files.</param>
    public static int Run(string id, string? folder)
    {
        var known = Describe();
        var group = known.Benchmarks.GetValueOrDefault(id);
        var scenarios = group?.Scenarios ?? [id];
        foreach (var scenario in scenarios)
        {
            if (!known.Scenarios.TryGetValue(scenario, out var description))
                return Fail($"There is no scenario {scenario}{Spelling.Suggest(scenario, [.. known.Scenarios.Keys, .. known.Benchmarks.Keys])}");

            try
            {
                BenchmarkScenarioFactory.Create(description);
            }
            catch (InvalidDataException error)
            {
                return Fail(error.Message);
            }
        }

        if (!TryReadReceiver(out var report))
            return Fail($"{ChatVariable} holds no web address");

        var results = folder is null ? Directory.CreateTempSubdirectory("murvel-benchmark-").FullName : Directory.CreateDirectory(folder).FullName;
        var failed = 0;
        foreach (var scenario in scenarios)
        {
            var starter = new BenchmarkStarter(DescriptionFolder, scenario, Verbose: true, (int?)group?.QualityType ?? -1) { Report = report };
            failed |= Run(starter, group is null ? results : Path.Combine(results, scenario));
        }

        Console.WriteLine(results);
        return failed;
    }

    private static int Run(BenchmarkStarter starter, string results)
    {
        using var developerGame = new DeveloperGame();
        var benchmark = developerGame.Run(new DevelopmentSettings { Benchmark = starter }).BenchmarkingController;
        Directory.CreateDirectory(results);
        foreach (var file in Directory.GetFiles(benchmark.OutputFolder))
            File.Copy(file, Path.Combine(results, Path.GetFileName(file)), overwrite: true);

        return benchmark.Failure is { } failure ? Fail($"{starter.ScenarioId}: {failure}")
            : benchmark.IsFinished ? 0
            : Fail($"{starter.ScenarioId}: The window was closed before the end");
    }

    private static bool TryReadReceiver(out BenchmarkLoggerSettings report)
    {
        report = new BenchmarkStarter(DescriptionFolder).Report;
        if (Environment.GetEnvironmentVariable(ChatVariable) is not { Length: > 0 } chat)
            return true;

        report = report with { SlackChannelId = Environment.GetEnvironmentVariable(ChannelVariable) };
        if (!Uri.TryCreate(chat, UriKind.Absolute, out var address) || (address.Scheme != Uri.UriSchemeHttps && !address.IsLoopback))
            return false;
        report = report with { ReportAddress = address };
        return true;
    }

    private static int Fail(string message)
    {
        Console.Error.WriteLine(message);
        return CommandLine.Failed;
    }
}
