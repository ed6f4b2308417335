namespace Murvel.Client.Support;

/// <summary>What a ticket of the support desk says.</summary>
public sealed record ZendeskReportingParams(string Summary, string Description)
{
    /// <summary>Of the report that the game's server keeps about the same; empty if there is none.</summary>
    public string UserReportId { get; init; } = "";

    /// <summary>Where the player wants an answer; may be empty.</summary>
    public string Email { get; init; } = "";

    public byte[]? ScreenshotBytes { get; init; }
}
