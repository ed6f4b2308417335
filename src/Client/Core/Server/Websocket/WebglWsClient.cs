using System.Net.WebSockets;
using Murvel.Platform.Stages;
using Murvel.Shared.Network;

namespace Murvel.Client.Core;

/// <summary>The client for a game in a web page, whose websockets are the page's. Whoever waits for an answer hears at once when the line is cut.</summary>
public sealed class WebglWsClient : WsClient, IWebsocketClient
{
    private static readonly TimeSpan ConnectTimeout = TimeSpan.FromSeconds(12);

    private readonly WebglWsBridge _bridge;
    private readonly string _url;

    private PageWebSocket? _opening;

    public WebglWsClient(
        Stage stage,
        WebglWsBridge bridge,
        UshortBasedCommandRegistry commandsRegistry,
        string connectionString,
        TimeSpan pingInterval,
        TimeSpan responseTimeout,
        int maxSendBufferSize)
        : base(
            commandsRegistry,
            connectionString,
            pingInterval,
            responseTimeout,
            new StageTimeProvider(stage.Time),
            new NativeWsClientLogger(stage.Log),
            maxSendBufferSize)
    {
        (_bridge, _url) = (bridge, connectionString);
        OnDisconnect += AbortRequests;
        OnConnectHandler += success =>
        {
            if (!success)
                AbortRequests();
        };
    }

    /// <summary>The page takes a message at once.</summary>
    protected override int SentPerUpdate => int.MaxValue;

    /// <summary>None can come while the page waits for the frame.</summary>
    protected override int ReceivedPerUpdate => int.MaxValue;

    /// <summary>The browser keeps the line alive.</summary>
    protected override bool SendsPings => false;

    public override void StartConnection()
    {
        Logger.LogWarning("[WebglWsClient] StartConnection url=" + _url);
        AbortRequests();
        GiveUpAttempt();
        base.StartConnection();
    }

    /// <summary>Only the end of a connection, or of an attempt at one, is reported.</summary>
    public override void Disconnect()
    {
        if (GiveUpAttempt() || IsConnected)
            base.Disconnect();
        else
            AbortRequests();
    }

    public void Dispose() => Disconnect();

    protected override void DisconnectInactive()
    {
        Logger.LogWarning("[WebglWsClient] disconnect due to absent receive commands");
        base.DisconnectInactive();
    }

    protected override async Task<WebSocket> OpenSocketAsync(string url)
    {
        var socket = _opening = new PageWebSocket(_bridge, url, Logger);
        try
        {
            await socket.ConnectAsync(ConnectTimeout);
        }
        catch (Exception e)
        {
            await EndAttempt(socket);
            if (e is TimeoutException)
                Logger.LogWarning($"[WebglWsClient] connect timeout {ConnectTimeout.TotalSeconds}s");
            socket.Dispose();
            throw;
        }

        await EndAttempt(socket);
        return socket;
    }

    /// <summary>An attempt that was given up has no outcome: its task never ends.</summary>
    private Task EndAttempt(PageWebSocket socket)
    {
        if (_opening != socket)
            return new TaskCompletionSource().Task;
        _opening = null;
        return Task.CompletedTask;
    }

    /// <returns>There was one.</returns>
    private bool GiveUpAttempt()
    {
        if (_opening is not { } socket)
            return false;
        _opening = null;
        socket.Dispose();
        return true;
    }
}
