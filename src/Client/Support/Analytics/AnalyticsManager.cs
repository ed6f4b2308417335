/*
 * Holds the shared core through which analytics events are built and sent. Init creates the
 * uploader, the channel and the optional Firebase and Adjust clients, and must run before anything
 * else here. An event method calls Send, which fills a map from the pool and gives it to the
 * channel; the channel hands it back through ReleaseEventValues once its last delivery has ended.
 * The attribution setters keep the first known value, so a later callback can't replace it.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Support;
using Murvel.Platform.Stages;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>The one entry for analytics. Each operation makes a named event of text fields; they stand in files by topic.</summary>
public sealed partial class AnalyticsManager : ManagerBase
{
    private readonly AnalyticsEventValuesPool _eventValuesPool = new();
    /// <summary>
    /// Null until Init, and nearly every member depends on it.
    /// </summary>
    private GameManager _manager = null!;
    private IAttributionSdk? _sdk;
    private FirebaseAnalytics? _firebase;
    private AdjustAnalytics? _adjust;

    public AppsflyerAnalytics Channel { get; private set; } = null!;

    public ClientToEtlManager ClientToEtl { get; private set; } = null!;

    /// <summary>Where the installation came from. The first that is known stays.</summary>
    public string Mediasource { get; private set; } = string.Empty;

    /// <summary>The first that is known stays.</summary>
    public ShopV2ConversionType ConversionType { get; private set; }

    public void Init(GameManager manager)
    {
        const string moment = "analytics_init", firebaseMoment = "configure_firebase";
        manager.PerformanceTracker.StartMoment(moment, string.Empty, null);
        (_manager, _sdk) = (manager, manager.Settings.Attribution);
        ClientToEtl = Owner.Add<ClientToEtlManager>();
        Channel = new AppsflyerAnalytics(manager, _sdk, ClientToEtl);
        manager.PerformanceTracker.StartMoment(firebaseMoment, string.Empty, null);
        _firebase = FirebaseAnalytics.Create(manager);
        manager.PerformanceTracker.CompleteMoment(firebaseMoment, string.Empty, null);
        _adjust = AdjustAnalytics.Init(manager);
        // This tests the field and not the property, so the subscription exists even if consent is
        // missing now; ReportOpening checks consent for each event.
        if (_firebase is not null)
            Channel.EventSent += ReportOpening;
        // Test values are set before any service can answer, so a non-empty one wins over real
        // attribution data. An empty media source leaves the place open.
        SetMediasource(manager.Settings.Development.TestMediaSource);
        SetConversionType(manager.Settings.Development.TestAttributionStatus);
        manager.PerformanceTracker.CompleteMoment(moment, string.Empty, null);
    }

    /// <summary>None in most builds, and for a player who wants no data used.</summary>
    private FirebaseAnalytics? Firebase => HasConsent ? _firebase : null;

    /// <inheritdoc cref="Firebase"/>
    private AdjustAnalytics? Adjust => HasConsent ? _adjust : null;

    /// <summary>
    /// Read on each access, so a changed choice takes effect with the next report.
    /// </summary>
    private bool HasConsent => _manager.ConsentManager.ConsentBehavior.DataUsageConsent;

    /// <summary>
    /// Also fills the constant device fields, even in a build without an attribution service.
    /// </summary>
    public void StartAppsflyer() => Channel.StartSDK();

    public void SetupClientToEtl(GameManager manager, UserUrls userUrls, ServerConfig serverConfig) =>
        ClientToEtl.Setup(manager, userUrls, serverConfig);

    public void CloseClientToEtl() => ClientToEtl.Close();

    public void SetMediasource(string mediasource)
    {
        // Setting "a" and then "b" keeps "a"; an empty text changes nothing.
        if (Mediasource.Length == 0)
            Mediasource = mediasource;
    }

    /// <summary>
    /// Only the exact texts "Organic" and "Non-organic" count, and only while the type is Unknown.
    /// Any other text keeps the current value, so a later call can still decide.
    /// </summary>
    public void SetConversionType(string afStatus) => ConversionType = (ConversionType, afStatus) switch
    {
        (ShopV2ConversionType.Unknown, "Organic") => ShopV2ConversionType.Organic,
        (ShopV2ConversionType.Unknown, "Non-organic") => ShopV2ConversionType.NonOrganic,
        _ => ConversionType,
    };

    /// <param name="conversionData">A JSON object from the attribution service.</param>
    public void OnAppsFlyerConversionDataSuccess(string conversionData)
    {
        var data = JSONUtil.ReadJsonText(conversionData);
        // A missing media source becomes empty text, which SetMediasource ignores. The channel
        // dispatches this callback to the main thread.
        SetMediasource(data.GetValueOrDefault("media_source")?.ToString() ?? string.Empty);
        SetConversionType(data.Text("af_status"));
        Stage.Log.Info("onConversionDataSuccess = " + conversionData);
    }

    public string GetAppsFlyerAppId() => Channel.AppId;

    /// <summary>
    /// Both a build without the service and a missing device id give "unknown".
    /// </summary>
    public string GetAppsFlyerId() => _sdk?.DeviceId ?? "unknown";

    public void SetUid(string uid) => Channel.SetUid(uid);

    public void SetCountry(string? country) => Channel.SetCountry(country);

    public void SetServerTs(long ts) => Channel.SetServerTs(ts);

    public void SetUserPersonalConfigData(UserPersonalConfigData config) => Channel.SetUserPersonalConfigData(config);

    public void SetPlayerData(World world) => Channel.SetPlayerData(world);

    /// <summary>Nobody reads the fields of an event any more.</summary>
    public void ReleaseEventValues(Dictionary<string, string> values) => _eventValuesPool.TryStore(values);

    /// <summary>
    /// Runs on resuming as well as on pausing, and empties the waiting queue without the usual gap
    /// between events.
    /// </summary>
    protected override void OnPause(bool paused) => Channel.Flush();

    private void ReportOpening(string eventName, IReadOnlyDictionary<string, string> fields)
    {
        // Runs inside the send, while the map is only lent, and Firebase is null without consent.
        if (eventName == UserStatusEvent)
            Firebase?.SendPlayerInfo(fields);
    }

    private void Send(string eventName, params ReadOnlySpan<Field> fields) => Send(eventName, null, fields);

    /// <param name="custom">The caller's own fields, which replace those of the same key.</param>
    private void Send(string eventName, IReadOnlyDictionary<string, string>? custom, params ReadOnlySpan<Field> fields)
    {
        // The map is handed to the channel at the end and must not be touched after that.
        var values = Collect(fields);
        if (custom is not null)
        {
            foreach (var (key, value) in custom)
                AddField(values, key, value);
        }

        Channel.SendAppsFlyerEvent(eventName, values);
    }

    private Dictionary<string, string> Collect(params ReadOnlySpan<Field> fields)
    {
        var values = _eventValuesPool.TakeOrCreate();
        foreach (var (key, value) in fields)
            AddField(values, key, value);
        return values;
    }

    private void AddField(Dictionary<string, string> values, string key, string? value)
    {
        // The duplicate check logs only where a sandbox address is configured; the later value is
        // added either way.
        if (value is not null && values.TryGetValue(key, out var old) && _manager.ServerConfig is { DevSandboxUrl.Length: > 0 })
            Stage.Log.Error(
                $"AnalyticsData: field key \"{key}\" already exists in data with value \"{old}\". Override it with new value \"{value}\"");
        values.AddField(key, value);
    }
}
