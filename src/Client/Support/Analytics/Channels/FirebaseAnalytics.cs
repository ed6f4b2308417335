/*
 * Sends named events with parameters to an IEventSdk once its dependency check has passed. Create
 * makes an instance for GameCenter or GPGS builds, and the constructor starts the check, whose
 * answer reaches OnChecked and sets IsInited. The public methods choose an event name and its
 * parameters, with Describe filling them for purchases and subscriptions. They all end in Send,
 * which logs the event and passes it on, or returns at once while IsInited is false.
 */
using Murvel.Client.Core;
using Murvel.Client.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Network;

namespace Murvel.Client.Support;

/// <summary>Reports purchases and a few other events to a second service. What comes before that is ready is dropped.</summary>
public sealed class FirebaseAnalytics
{
    /// <summary>
    /// Handed to the SDK as it is on each use, so nothing may be added to it.
    /// </summary>
    private static readonly Dictionary<string, object> NoParameters = [];

    private readonly GameManager _manager;
    private readonly IEventSdk _sdk;

    private FirebaseAnalytics(GameManager manager, IEventSdk sdk)
    {
        (_manager, _sdk) = (manager, sdk);
        // Must come after the fields are set, since the call goes to _sdk and the callbacks use
        // _manager.
        ConfigureFirebaseModule();
    }

    public bool IsInited { get; private set; }

    /// <returns>None in builds that don't have it.</returns>
    public static FirebaseAnalytics? Create(GameManager manager) =>
        manager.Settings is { Outside.Events: { } sdk, ConfiguredSocialType: TypeSocial.GameCenter or TypeSocial.GPGS } ? new(manager, sdk) : null;

    /// <summary>
    /// The copy is needed because a dictionary with string values can't be passed as one with
    /// object values.
    /// </summary>
    public void SendFirebaseEvent(string name, IReadOnlyDictionary<string, string> fields) =>
        Send(name, fields.ToDictionary(field => field.Key, object (field) => field.Value));

    public void SendPlayerInfo(IReadOnlyDictionary<string, string> fields) => SendFirebaseEvent("app_open", fields);

    public void SendPayingConversionEvent() => Send("paying_conversion", NoParameters);

    public void SendPurchaseAnalytics(BrkStoreProduct product) => SendTransaction("purchase", product);

    /// <summary>The first purchase on this device.</summary>
    public void SendReorderPurchase(BrkStoreProduct product) => SendTransaction("reorder", product);

    public void SendSubscriptionAnalytics(BrkStoreProduct product, SubscriptionHistoryStatus status)
    {
        // An ended subscription reports a value of 0, while a renewal at 4.99 reports 4.99. A
        // status that isn't named here, including one added to the enum later, counts as a new
        // subscription at the full price.
        var (name, price) = status switch
        {
            SubscriptionHistoryStatus.Expired or SubscriptionHistoryStatus.Canceled => ("subscription_expired", 0),
            SubscriptionHistoryStatus.Renewed => ("subscription_renew", product.LocalizedPrice),
            _ => ("subscribe", product.LocalizedPrice),
        };
        SendSubscription(name, product, price);
    }

    public void SendIronsourceAdImpression(string adNetwork, string instanceName, string adUnit, double revenue) => Send("ad_impression", new()
    {
        ["ad_platform"] = "ironSource",
        ["ad_source"] = adNetwork,
        ["ad_unit_name"] = instanceName,
        ["ad_format"] = adUnit,
        ["currency"] = "USD",
        ["value"] = revenue,
    });

    /// <summary>
    /// The price is passed apart from the product because an expired subscription reports 0 instead
    /// of LocalizedPrice. Without a purchase the transaction id is empty.
    /// </summary>
    private static Dictionary<string, object> Describe(BrkStoreProduct product, decimal price) => new()
    {
        ["transaction_id"] = product.Purchase?.TransactionId ?? string.Empty,
        ["item_id"] = product.Id,
        ["value"] = (double)price,
        ["currency"] = product.IsoCurrencyCode,
    };

    private void SendTransaction(string name, BrkStoreProduct product) =>
        Send(name, Describe(product, product.LocalizedPrice), "firebase send transaction");

    private void SendSubscription(string name, BrkStoreProduct product, decimal price) =>
        Send(name, Describe(product, price), "firebase send subscription");

    /// <summary>
    /// The SDK may answer on any thread, so the token and message callbacks go through the
    /// manager's dispatch before they log.
    /// </summary>
    private void ConfigureFirebaseModule() => _sdk.CheckAndFixDependencies(
        _manager.TakeAnswer<string?>(OnChecked),
        () => _manager.DispatchToMainThreadIfNeeded(() => _manager.LogInfo("Received token:")), // It stays out of the log.
        message => _manager.DispatchToMainThreadIfNeeded(() => OnMessage(message)));

    private void Send(string name, Dictionary<string, object> parameters, string? log = null)
    {
        if (!IsInited)
            return;
        _manager.LogInfo(log ?? "firebase send event: " + name);
        _sdk.LogEvent(name, parameters);
    }

    private void OnChecked(string? error)
    {
        // After an error this stays false, so later events are dropped as well.
        IsInited = error is null;
        if (error is not null)
            _manager.Stage.Log.Error("firebase dependencies error:" + error);
    }

    /// <summary>Without its data, which may be anything.</summary>
    private void OnMessage(PushMessage message) => _manager.LogInfo(
        $"from:{message.From}\nmessage id:{message.MessageId}\nerror descr:{message.Error}\nData:{string.Join(',', message.Data.Keys)}");
}
