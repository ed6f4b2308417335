using Murvel.Client.Support;

namespace Murvel.Client.Core;

/// <summary>Where a client begins: the addresses of the configuration, and names that the deployment fixes.</summary>
public sealed record MasterServerConfig
{
    /// <summary>All are asked at start; {0} stands for the build's version.</summary>
    public required IReadOnlyList<string> ServerConfigUrls { get; init; }

    /// <summary>A static document for when no configuration server answers.</summary>
    public required string ServerConfigS3Url { get; init; }

    /// <summary>The messenger account through which players link theirs.</summary>
    public string TelegramBotName { get; init; } = string.Empty;

    public string XsollaProjectId { get; init; } = string.Empty;

    public string AndroidIronsourceAppKey { get; init; } = string.Empty;

    public string RewardedAdUnitId { get; init; } = string.Empty;

    public string InterstitialAdUnitId { get; init; } = string.Empty;

    public string VideoNetworkAppKey { get; init; } = string.Empty;

    public string ZonedAdsAppKey { get; init; } = string.Empty;

    /// <summary>The network's zone for each placement of an advert in the game.</summary>
    public IReadOnlyDictionary<string, string> AdZones { get; init; } = new Dictionary<string, string>();

    public DeviceLoginSettings DeviceLogin { get; init; } = new();

    public AdjustTokens AdjustTokens { get; init; } = new();

    /// <summary>Where the people who answer players see the reports; a report's id follows.</summary>
    public string UserReportsUrl { get; init; } = string.Empty;

    public string AndroidTapjoySDKKey { get; init; } = string.Empty;

    /// <summary>One game server that fills all roles.</summary>
    public static MasterServerConfig ForServer(Uri server) => new()
    {
        ServerConfigUrls = [new Uri(server, "public/config/get_config/").AbsoluteUri + "{0}"],
        ServerConfigS3Url = new Uri(server, "static/client_config.json").AbsoluteUri,
    };
}
