using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Checks;
using Murvel.Tools.Browsing;
using Murvel.Tools.Commands;

namespace Murvel.Tools.Playing;

/// <summary>Has the game run a scenario and measure itself.</summary>
internal static class BenchmarkRun
{
    public static string DescriptionFolder => Path.Combine(GameContent.ToolsFolder, "benchmarks");

    public static BenchmarkingDescription Describe() => new(DescriptionFolder, new Log());

    /// <param name="folder">Receives the results; none: a new one among the temporary files.</param>
    public static int Run(string scenario, string? folder)
    {
        var known = Describe().Scenarios;
        if (!known.TryGetValue(scenario, out var description))
            return Fail($"There is no scenario {scenario}{Spelling.Suggest(scenario, known.Keys)}");

        try
        {
            BenchmarkScenarioFactory.Create(description);
        }
        catch (InvalidDataException error)
        {
            return Fail(error.Message);
        }

        using var developerGame = new DeveloperGame();
        var game = developerGame.Run(new DevelopmentSettings { Benchmark = new BenchmarkStarter(DescriptionFolder, scenario, Verbose: true) });
        var benchmark = game.BenchmarkingController;
        var results = folder is null ? Directory.CreateTempSubdirectory("murvel-benchmark-").FullName : Directory.CreateDirectory(folder).FullName;
        foreach (var file in Directory.GetFiles(benchmark.OutputFolder))
            File.Copy(file, Path.Combine(results, Path.GetFileName(file)), overwrite: true);

        Console.WriteLine(results);
        return benchmark.Failure is { } failure ? Fail(failure) : benchmark.IsFinished ? 0 : Fail("The window was closed before the end");
    }

    private static int Fail(string message)
    {
        Console.Error.WriteLine(message);
        return CommandLine.Failed;
    }
}
