namespace Murvel.Client.Support;

/// <summary>Which lines a report holds; exceptions always belong to it.</summary>
public sealed record BenchmarkLoggerSettings
{
    public bool LogErrors { get; init; }

    public bool LogWarnings { get; init; }

    public bool LogMessages { get; init; }

    public bool ScreenshotOnError { get; init; }
}
