namespace Murvel.Client.Support;

/// <summary>Which lines a report holds, and who receives it; exceptions always belong to it.</summary>
public sealed record BenchmarkLoggerSettings
{
    public bool LogErrors { get; init; }

    public bool LogWarnings { get; init; }

    public bool LogMessages { get; init; }

    public bool ScreenshotOnError { get; init; }

    /// <summary>The chat's address for incoming messages. Whoever knows it can write there. None: reports stay on this computer.</summary>
    public Uri? ReportAddress { get; init; }

    /// <summary>None: the one that the address belongs to.</summary>
    public string? SlackChannelId { get; init; }

    public bool Enabled => ReportAddress is not null;
}
