/*
 * Gathers the ad settings from one node: the modes a player can be given, the device limits for
 * each platform, and the rules for late start and retries. The constructor reads everything once,
 * and the lookups then work on the finished tables. An unknown ads mode falls back to the default
 * one, while an unknown performance id gives null.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The settings of rewarded ads.</summary>
public sealed class AdsSystemDescription
{
    public const string AdsPerformanceDescriptionId = "ads";
    public const string TapjoyPerformanceDescriptionId = "tapjoy";

    /// <summary>
    /// Kept private so that callers go through the lookups by id, which allow for a missing entry.
    /// </summary>
    private readonly Descriptions<AdsPerformanceModeDescription> _androidPerformanceDescriptions;
    private readonly Descriptions<AdsPerformanceModeDescription> _iosPerformanceDescriptions;

    public AdsSystemDescription(RawNode node)
    {
        HungerThirstRestoreDescription = new HungerThirstAdDescription(node.GetNode("hunger_thirst_restore"));
        AdsModes = node.GetNode("ads_modes").ToDescriptions((id, mode) => new AdsModeDescription(id, mode));
        // Must come after AdsModes is filled, because the default is one of its entries and not a
        // separate object.
        DefaultAdsMode = AdsModes[node.GetString("default_ads_mode")];
        _androidPerformanceDescriptions = ReadPerformanceModes(node.GetNode("android_performance_mode"));
        _iosPerformanceDescriptions = ReadPerformanceModes(node.GetNode("ios_performance_mode"));
        GpgsAdsPerformanceMode = new GpgsAdsPerformanceModeDescription(node.GetNode("gpgs_performance_mode"));
        LateInit = node.GetBool("late_init");
        WaitAdRetryCount = node.GetInt("wait_ad_retry_count");
        WaitAdRetryTimeout = node.GetInt("wait_ad_retry_timeout");
    }

    public HungerThirstAdDescription HungerThirstRestoreDescription { get; }

    public Descriptions<AdsModeDescription> AdsModes { get; }

    public AdsModeDescription DefaultAdsMode { get; }

    public GpgsAdsPerformanceModeDescription GpgsAdsPerformanceMode { get; }

    /// <summary>On a weak device ads start late, instead of giving way to offers.</summary>
    public bool LateInit { get; }

    /// <summary>How often the client waits again for an ad to load.</summary>
    public int WaitAdRetryCount { get; }

    /// <summary>Seconds of each wait.</summary>
    public int WaitAdRetryTimeout { get; }

    /// <summary>The mode that the server chose for the player, or the default one.</summary>
    public AdsModeDescription GetAdsMode(string? adsMode) => AdsModes.GetValueOrDefault(adsMode ?? string.Empty) ?? DefaultAdsMode;

    /// <summary>
    /// Null means that no limits are configured under this id, so callers must handle it.
    /// </summary>
    public AdsPerformanceModeDescription? GetAndroidPerformanceMode(string id) => _androidPerformanceDescriptions.GetValueOrDefault(id);

    public AdsPerformanceModeDescription? GetIosPerformanceMode(string id) => _iosPerformanceDescriptions.GetValueOrDefault(id);

    /// <summary>
    /// The id serves only as the table's key; the mode itself does not know it.
    /// </summary>
    private static Descriptions<AdsPerformanceModeDescription> ReadPerformanceModes(RawNode modes) =>
        modes.ToDescriptions((_, mode) => new AdsPerformanceModeDescription(mode));
}
