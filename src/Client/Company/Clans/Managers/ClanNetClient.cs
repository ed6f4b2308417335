/*
 * Keeps one connection to the clan server, with requests that are answered or failed once and
 * commands that go to handlers by message class. Init makes the client, Connect opens it if the
 * player may connect, and Update has to be called for the client to work. A failed attempt or a
 * lost connection goes through ReconnectLater, which calls Connect again after a delay. Dispose
 * drops the client and the managers, and the missing manager is what ends the retries.
 */
using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Stages;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Analytics;

namespace Murvel.Client.Company;

/// <summary>The connection over a websocket. One that fails or is lost is tried again for as long as the player may connect.</summary>
public sealed class ClanNetClient : IClanNetController
{
    /// <summary>For each class of message, the handlers in the order in which they came.</summary>
    private readonly Dictionary<Type, List<Delegate>> _handlers = [];

    /// <summary>How to fail the requests that wait for an answer. Those of a lost connection would wait for ever.</summary>
    private readonly HashSet<Action<WsClient.ResponseFailed>> _pending = [];

    private GameManager? _manager;
    private IClanManager? _clanManager;
    private ClansClient? _client;

    public event Action<bool>? OnConnectionChanged;

    public event Action? OnDisconnected;

    public bool IsConnected => _client is { IsConnected: true };

    /// <summary>
    /// True from the start of an attempt until its result, so that a second Connect can't begin
    /// another one.
    /// </summary>
    public bool IsConnecting { get; private set; }

    public void Init(GameManager manager, IClanManager clanManager)
    {
        if (_client is not null)
            return;

        (_manager, _clanManager) = (manager, clanManager);
        var rules = RulesOf(manager);
        _client = new ClansClient(manager.Stage, manager.ServerConfig.ClanUrl ?? "", rules.PingDelay, rules.AliveTimeout, rules.MaxSendBufferSize)
        {
            OnConnectHandler = HandleConnectionResult,
            OnDisconnect = HandleDisconnect,
        };
    }

    public void Connect()
    {
        // CanConnect comes last because it needs the manager that Init sets. If it says no,
        // nothing is planned for later, and the retries rest until Connect is called again.
        if (_client is null || IsConnected || IsConnecting || !CanConnect())
            return;

        IsConnecting = true;
        _client.StartConnection();
    }

    public void Disconnect()
    {
        if (IsConnected)
            _client!.Disconnect();
    }

    public void Update()
    {
        // With the development setting for lag on, the client isn't updated at all.
        if (_manager is { Settings.Development.TestClanConnectionLag: false })
            _client?.Update();
    }

    public void SendRequest<TRequest, TReply>(TRequest request, Action<TReply>? onSuccess, Action<WsClient.ResponseFailed>? onFail)
        where TRequest : class
        where TReply : class
    {
        // Fails at once instead of queueing. ResponseCode.Ok means here that no code came, which
        // ClanSystemStateHelper turns into Unavailable.
        if (!IsConnected)
        {
            onFail?.Invoke(new WsClient.ResponseFailed(ResponseCode.Ok, "connection error"));
            return;
        }

        var log = _manager!.Stage.Log;
        // Added before sending, so that an answer during the send already finds it. Each use of
        // Fail makes a new delegate, but those of one call are equal, as they share method and
        // closure; that is why Remove finds it.
        _pending.Add(Fail);
        _client!.SendRequest<TRequest, TReply>(request, Succeed, Fail);

        void Succeed(TReply reply)
        {
            // Whoever removes the entry first settles the request. An answer after a failure, or
            // after Dispose, is dropped.
            if (_pending.Remove(Fail))
                onSuccess?.Invoke(reply);
        }

        void Fail(WsClient.ResponseFailed failure)
        {
            if (!_pending.Remove(Fail))
                return;
            onFail?.Invoke(failure);
            log.Error($"request {typeof(TRequest).FullName} failed with error:{failure.Message}");
        }
    }

    public void SendCommand<TCommand>(TCommand command)
        where TCommand : class
    {
        // Without a connection the command is dropped, and the caller isn't told.
        if (IsConnected)
            _client!.SendCommand(command);
    }

    public void AddHandler<T>(Action<T> handler)
        where T : class
    {
        // The client gets one Dispatch for each class of message, set with the first handler;
        // later handlers just join the list.
        if (!_handlers.TryGetValue(typeof(T), out var handlers))
        {
            _handlers.Add(typeof(T), handlers = []);
            _client?.SetCommandHandler<T>(Dispatch);
        }

        handlers.Add(handler);
    }

    /// <summary>
    /// An emptied list stays in the dictionary, so Dispatch still finds it and a later AddHandler
    /// needn't register again.
    /// </summary>
    public void RemoveHandler<T>(Action<T> handler)
        where T : class =>
        _handlers.GetValueOrDefault(typeof(T))?.Remove(handler);

    public void Dispose()
    {
        if (_client is null)
            return;

        (_client.OnConnectHandler, _client.OnDisconnect) = (null, null);
        // Waiting requests are forgotten without a call to onFail. The client's callbacks are
        // taken off before this, so the Disconnect below leads to neither failures nor a retry.
        _pending.Clear();
        Disconnect();
        (IsConnecting, _client, _manager, _clanManager) = (false, null, null, null);
    }

    private static ClanNetworkDescription RulesOf(GameManager manager) => manager.RunningWorld.References.ClanSystemDescription.Network;

    private bool CanConnect()
    {
        var world = _manager!.RunningWorld;
        var requirement = world.References.Requirements[world.References.ClanSystemDescription.FeatureActiveRequirement].Requirement;
        return requirement.Check(world.Player, world) && _clanManager!.IsPlayerOnSafeLocation();
    }

    /// <summary>A handler may take itself, or another one, off the list.</summary>
    private void Dispatch<T>(T message)
        where T : class
    {
        // Goes through a copy, because changing the list during the loop would throw. A handler
        // removed meanwhile still gets this message.
        foreach (var handler in _handlers[typeof(T)].ToArray())
            ((Action<T>)handler)(message);
    }

    private void HandleConnectionResult(bool isConnected)
    {
        // Cleared before the event, so that a listener that calls Connect isn't turned away.
        IsConnecting = false;
        OnConnectionChanged?.Invoke(isConnected);
        if (!isConnected)
            ReconnectLater();
    }

    private void HandleDisconnect()
    {
        // A copy again, since each failure removes itself from the set. Requests fail before
        // OnDisconnected is raised, so its listeners find none of them waiting.
        foreach (var fail in _pending.ToArray())
            fail(new WsClient.ResponseFailed(ResponseCode.Ok, "connection lost"));
        OnDisconnected?.Invoke();
        ReconnectLater();
    }

    /// <summary>A listener may have ended the connection for good.</summary>
    private void ReconnectLater()
    {
        // Dispose sets the manager to null, so a listener that disposed of this client stops the
        // retry here.
        if (_manager is null)
            return;

        var seconds = RulesOf(_manager).ReconnectTime;
        _manager.Stage.Log.Info($"Clan net pending reconnect in {seconds} seconds");
        // If the client was disposed of or connected during the delay, Connect returns without
        // doing anything.
        _manager.DeferredCall(seconds, Connect);
    }
}
