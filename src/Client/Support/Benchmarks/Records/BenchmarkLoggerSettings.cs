namespace Murvel.Client.Support;

/// <summary>Which lines a report holds, and who receives it; exceptions always belong to it.</summary>
public sealed record BenchmarkLoggerSettings
{
    public bool LogErrors { get; init; }

    public bool LogWarnings { get; init; }

    public bool LogMessages { get; init; }

    public bool ScreenshotOnError { get; init; }

    /// <summary>The game's own log goes with the report.</summary>
    public bool AttachLogFile { get; init; }

    /// <summary>None: reports stay on this computer.</summary>
    public SlackBot? Receiver { get; init; }
}
