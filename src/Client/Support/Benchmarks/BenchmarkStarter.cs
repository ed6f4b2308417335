namespace Murvel.Client.Support;

/// <summary>Has the game measure itself instead of being played.</summary>
/// <param name="DescriptionFolder">With the files of a <see cref="BenchmarkingDescription"/>.</param>
/// <param name="ScenarioId">None: metrics are taken, but nothing runs by itself.</param>
/// <param name="Verbose">Logs each record.</param>
/// <param name="Quality">A level of the graphics; below 0 the scenario says which.</param>
public sealed record BenchmarkStarter(string DescriptionFolder, string? ScenarioId = null, bool Verbose = false, int Quality = -1)
{
    /// <summary>Which lines the report holds, and who receives it.</summary>
    public BenchmarkLoggerSettings Report { get; init; } = new() { LogErrors = true, LogWarnings = true, ScreenshotOnError = true, AttachLogFile = true };

    /// <summary>Below it the results are written; none: among the game's own files.</summary>
    public string? ResultsFolder { get; init; }
}
