using System.Collections;
using System.Security.Cryptography;
using System.Text;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Support;
using Murvel.Platform.Routines;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Analytics;

namespace Murvel.Client.Support;

/// <summary>
/// The channel that every event takes: it adds the common fields, feeds the game's own counters, and delivers to the game's server and,
/// in a build that has one, to the attribution service. An event's map returns to the pool when its last delivery has ended.
/// </summary>
public sealed partial class AppsflyerAnalytics
{
    /// <summary>Real seconds between two events for the attribution service.</summary>
    private const float Pace = 0.1f;

    private const string AppName = "murvel";

    private readonly GameManager _manager;
    private readonly IAttributionSdk? _sdk;
    private readonly ClientToEtlManager _clientToEtl;
    private readonly Queue<Message> _sendQueue = [];
    private readonly Dictionary<Message, int> _messageRefCounter = new(ReferenceEqualityComparer.Instance);
    private readonly AnalyticsConstDefaultAppsflyerContext _constDefaultContext = new();
    private readonly AnalyticsDefaultAppsflyerContext _defaultContext = new();
    private Routine? _draining;
    private int _eventNumber;

    public AppsflyerAnalytics(GameManager manager, IAttributionSdk? sdk, ClientToEtlManager clientToEtl)
    {
        (_manager, _sdk, _clientToEtl) = (manager, sdk, clientToEtl);
        clientToEtl.SetWriteData("app_id", AppId);
        clientToEtl.SetWriteData("app_version", manager.Settings.BuildVersion);
        clientToEtl.SetWriteData("bundle_id", AppName);
        clientToEtl.SetWriteData("platform", GameRuntimePlatform.CurrentPlatform);
        clientToEtl.OnSuccessSentToEtl += messages => EndUpload(messages, redirect: false);
        clientToEtl.OnFailedToSendByClientToEtl += messages => EndUpload(messages, clientToEtl.RedirectFailedMessagesToAf);
        clientToEtl.OnRemoveOutOfCacheSizeMessages += messages => EndUpload(messages, clientToEtl.RedirectOutOfCacheMessagesToAf);
    }

    /// <summary>Raised with each complete event. The map is only lent.</summary>
    public event Action<string, IReadOnlyDictionary<string, string>>? EventSent;

    public string AppId => _sdk?.AppId ?? AppName;

    /// <summary>A uid is half of the key to an account, so events carry this in its place.</summary>
    public static string HashUid(string uid) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(uid)), 0, 16);

    public void StartSDK()
    {
        var stage = _manager.Stage;
        _constDefaultContext.UpdateAppStartFields(
            DeviceFacts.MemoryMegabytes, _manager.Settings.ConfiguredSocialType.ToString(), stage.Screen.Width, stage.Screen.Height,
            DeviceFacts.Dpi, _manager.Settings.BuildNumber, DeviceFacts.GetDeviceId(stage.Preferences), DeviceFacts.Model);
        if (_sdk is null)
            return;
        _sdk.Start(
            _manager.ConsentManager.IsTCFSupported,
            data => _manager.DispatchToMainThreadIfNeeded(() => _manager.AnalyticsManager.OnAppsFlyerConversionDataSuccess(data)));
        _manager.LogInfo("AppsFlyer SDK started. version:" + _sdk.Version);
    }

    public void SetUid(string uid)
    {
        _clientToEtl.SetWriteData("customer_user_id", HashUid(uid));
        _sdk?.SetUid(HashUid(uid));
        _defaultContext.ResetPlayerContextFields();
    }

    public void SetCountry(string? country) => _clientToEtl.SetWriteData("country_code", country);

    public void SetServerTs(long ts) => _clientToEtl.SetWriteData(
        "event_time", ts.AsDateTime().ToStringTechMs());

    public void SetUserPersonalConfigData(UserPersonalConfigData config) => _constDefaultContext.UpdateUserPersonalConfigFields(config.UserStatus);

    public void SetPlayerData(World world) => _constDefaultContext.UpdatePlayerFields(world);

    /// <summary>The map belongs to the channel from now on.</summary>
    public void SendAppsFlyerEvent(string eventName, Dictionary<string, string> eventValues)
    {
        AddCommonFields(eventValues);
        foreach (var (key, value) in eventValues)
        {
            if (string.IsNullOrEmpty(value))
                eventValues.Remove(key);
        }

        if (_manager.Settings.Development.LogAnalytics)
            _manager.LogInfo($"SendAppsFlyerEvent {eventName}\n{string.Join('\n', eventValues)}");
        _manager.World?.Statistic?.OnAnalyticEvent(eventName, eventValues);
        EventSent?.Invoke(eventName, eventValues);

        if (!_manager.ConsentManager.ConsentBehavior.DataUsageConsent)
        {
            _manager.AnalyticsManager.ReleaseEventValues(eventValues);
            return;
        }

        var message = new Message(eventName, eventValues);
        var isUploaded = _clientToEtl.TrySendMessage(message);
        if (isUploaded)
            Pin(message);
        if (!isUploaded || _clientToEtl.SendCopiesToAf)
            Enqueue(message);
    }

    /// <summary>Hands all that waits to the attribution service at once.</summary>
    public void Flush()
    {
        while (_sendQueue.Count > 0)
            SendNext();
    }

    private void AddCommonFields(Dictionary<string, string> values)
    {
        var purchases = _manager.World?.Providers.Transactions;
        var account = _manager.SocialConnect is null ? "" : _manager.SocialServices.PlatformService?.SocialId ?? "";
        _defaultContext.UpdateUserFields(
            account.Length > 0 ? HashUid(account) : null, purchases?.GetTransactionsCountAtDeviceAccountLevel() ?? 0, purchases?.IsPlayerPayer() ?? false);
        var guid = _manager.ServerConfig is { AfWriteGuidPerEvent: true } ? Guid.NewGuid().ToString("N") : null;
        _defaultContext.UpdateEventFields(guid, _eventNumber++, _manager.TsNow);

        // Models report while they are being built; the manager has the player only when all of them are.
        if (_manager is { Player: not null, World: { } world })
            _defaultContext.UpdatePlayerContextFields(world);
        _constDefaultContext.SetAdditionalOptionalValuesTo(values);
        _defaultContext.SetAdditionalOptionalValuesTo(values);
    }

    private void Enqueue(Message message)
    {
        Pin(message);
        _sendQueue.Enqueue(message);

        // Nothing needs sparing where there is no service, and a burst would only empty the pool.
        if (_sdk is null)
            Flush();
        else
            _draining ??= _clientToEtl.Run(Drain());
    }

    private IEnumerator Drain()
    {
        while (_sendQueue.Count > 0)
        {
            SendNext();
            yield return Wait.RealSeconds(Pace);
        }

        _draining = null;
    }

    private void SendNext()
    {
        var message = _sendQueue.Dequeue();
        _sdk?.SendEvent(message.EventName, message.EventValues);
        Release(message);
    }

    private void EndUpload(List<Message> messages, bool redirect)
    {
        foreach (var message in messages)
        {
            // One from a cache file of an earlier run has no pin yet.
            _messageRefCounter.TryAdd(message, 1);
            if (redirect && !_clientToEtl.SendCopiesToAf)
                Enqueue(message);
            Release(message);
        }
    }

    private void Pin(Message message)
    {
        var pins = _messageRefCounter[message] = _messageRefCounter.GetValueOrDefault(message) + 1;
        LogPins("add +1", message, pins);
    }

    private void Release(Message message)
    {
        var pins = --_messageRefCounter[message];
        if (pins < 1)
        {
            _messageRefCounter.Remove(message);
            _manager.AnalyticsManager.ReleaseEventValues(message.EventValues);
        }

        LogPins("remove -1", message, pins);
    }

    private void LogPins(string change, Message message, int pins)
    {
        if (_manager.Settings.Development.LogAnalytics)
            _manager.LogInfo($"SendAppsFlyerEvent Messages pins[{_messageRefCounter.Count}]: {change} {message.EventName} {pins}");
    }
}
