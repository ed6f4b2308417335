using Murvel.Client.Shop;
using Murvel.Client.Support;

namespace Murvel.Client.Core;

/// <summary>
/// Services of others, each behind an interface with just the calls that the game makes. What a build doesn't bring along, the game
/// neither shows nor mentions.
/// </summary>
public sealed record OutsideServices
{
    /// <summary>The purchases of a mobile platform.</summary>
    public IStoreController? StoreController { get; init; }

    /// <summary>Opens a connection to the platform's billing service.</summary>
    public Func<IBillingClient>? Billing { get; init; }

    /// <summary>The usual source of adverts.</summary>
    public IAdMediation? AdMediation { get; init; }

    /// <summary>In its place on weak devices.</summary>
    public IVideoNetwork? VideoAds { get; init; }

    /// <summary>In its place in one store.</summary>
    public IZonedAds? ZonedAds { get; init; }

    /// <summary>Where players earn gifts with tasks of others.</summary>
    public IOfferwallSdk? Offerwall { get; init; }

    /// <summary>People who answer players.</summary>
    public ISupportDesk? SupportDesk { get; init; }

    /// <summary>The account of the player's store.</summary>
    public IGameServices? GameServices { get; init; }

    public IGameCenter? GameCenter { get; init; }

    public IStoreAccount? StoreAccount { get; init; }

    /// <summary>Windows and permissions of a phone's system.</summary>
    public IAndroidPlugin? Android { get; init; }

    public IAndroidIntents? Intents { get; init; }

    public IDeviceRegion? Region { get; init; }

    /// <summary>The sockets and the social network of the web page that the game runs in.</summary>
    public IPageSockets? PageSockets { get; init; }

    public IAppTracking? AppTracking { get; init; }

    public IInstallReferrer? InstallReferrer { get; init; }

    public IEventSdk? Events { get; init; }

    public IEventTracker? EventTracker { get; init; }
}
