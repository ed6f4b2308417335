using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Shared.Network;

namespace Murvel.Client.Core;

/// <summary>What a run of the game is given from outside.</summary>
public sealed record GameSettings
{
    public required MasterServerConfig Servers { get; init; }

    /// <summary>The server on which players meet; none: the game brings its own.</summary>
    public Uri? SharedServer { get; init; }

    public int BuildNumber { get; init; } = AppVersion.BuildNumber;

    /// <summary>Three numbers, such as "1.42.3".</summary>
    public string BuildVersion { get; init; } = AppVersion.BuildVersion;

    /// <summary>The folder with the game's content; none: it is looked for.</summary>
    public string? ContentFolder { get; init; }

    /// <summary>None: the one that was chosen last, or the system's.</summary>
    public Language? Language { get; init; }

    /// <summary>Ends the program after the present frame.</summary>
    public Action Quit { get; init; } = () => { };

    /// <summary>The road to all servers; none: the network.</summary>
    public HttpMessageHandler? Network { get; init; }

    /// <summary>Measures how long a server may take to answer.</summary>
    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>The store that the build is made for.</summary>
    public TypeSocial ConfiguredSocialType { get; init; } = TypeSocialConfig.ConfiguredSocialType;

    /// <summary>The same as the key of what servers configure by store.</summary>
    public string ConfigurationPlatform => ConfiguredSocialType.ToString().ToLowerInvariant();

    /// <summary>The device that it is made for.</summary>
    public SocialPlatform Platform { get; init; }

    /// <summary>Services of others that the build brings along.</summary>
    public OutsideServices Outside { get; init; } = new();

    /// <summary>None: analytics events go to the game's own server only.</summary>
    public IAttributionSdk? Attribution { get; init; }

    /// <summary>Null on a device that can't vibrate.</summary>
    public IHapticPlugin? Haptics { get; init; }

    /// <summary>Where real money is paid; none: nothing is sold for it.</summary>
    public IBrkPurchasingStoreImpl? Store { get; init; }

    /// <summary>Design data that is loaded already; none: that of the package.</summary>
    public References? Design { get; init; }

    /// <summary>
    /// What a server in the same process makes of the package that it hands out. A player who is in no A/B test needs no copy of it.
    /// </summary>
    public Task<References>? ServersDesign { get; init; }

    /// <summary>The link by which the system started the game.</summary>
    public string? LaunchUrl { get; init; }

    /// <summary>A run that doesn't end as it should is noticed by the next one.</summary>
    public bool WatchesCrashes { get; init; }

    /// <summary>Where reminders are shown.</summary>
    public IDesktopNotifier Desktop { get; init; } = new SilentNotifier();

    public LogSettings Logs { get; init; } = new();

    public DevelopmentSettings Development { get; init; } = new();

    /// <summary>When the program was started: the start-up times are counted from there.</summary>
    public DateTime StartTime { get; init; } = DateTime.Now;
}
