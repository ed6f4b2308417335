/*
 * Plays a clan server connection without any network: Connect draws a delay and an outcome from
 * MockClanProperties, and a deferred call then sets the flags and raises OnConnectionChanged. A
 * failed try schedules the next one through Reconnect, so tries go on until one succeeds. Init has
 * to come before Connect, since the deferred calls, the log and the reconnect time come from the
 * GameManager.
 */
using Murvel.Client.Core;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Network;

namespace Murvel.Client.Company;

/// <summary>A connection to nowhere: it opens and fails as a real one does, and nobody answers.</summary>
public sealed class MockClanNetClient(MockClanProperties properties, Random random) : IClanNetController
{
    private GameManager? _manager;

    public event Action<bool>? OnConnectionChanged;

    public event Action? OnDisconnected;

    public bool IsConnected { get; private set; }

    public bool IsConnecting { get; private set; }

    private GameManager Manager => _manager ?? throw new InvalidOperationException("The connection isn't initialised.");

    public void Init(GameManager manager, IClanManager clanManager) => _manager = manager;

    public void Connect()
    {
        IsConnecting = true;
        var (delay, fails) = properties.DrawAnswer(random);
        Manager.DeferredCall(delay, () =>
        {
            (IsConnected, IsConnecting) = (!fails, false);
            // Both flags are settled before the event, so a listener that reads them sees the
            // finished try; after a failure both are false until the next Connect.
            OnConnectionChanged?.Invoke(!fails);
            if (fails)
                Reconnect();
        });
    }

    public void Disconnect() => OnDisconnected?.Invoke();

    public void Update()
    {
    }

    /// <summary>
    /// Neither callback is called, so a caller mustn't wait for one of them to go on.
    /// </summary>
    public void SendRequest<TRequest, TReply>(TRequest request, Action<TReply>? onSuccess, Action<WsClient.ResponseFailed>? onFail)
        where TRequest : class
        where TReply : class
    {
    }

    public void SendCommand<TCommand>(TCommand command)
        where TCommand : class
    {
    }

    public void AddHandler<T>(Action<T> handler)
        where T : class
    {
    }

    public void RemoveHandler<T>(Action<T> handler)
        where T : class
    {
    }

    public void Dispose()
    {
    }

    private void Reconnect()
    {
        var seconds = Manager.RunningWorld.References.ClanSystemDescription.Network.ReconnectTime;
        Manager.Stage.Log.Info($"Clan net pending reconnect in {seconds} seconds");
        Manager.DeferredCall(seconds, Connect);
    }
}
