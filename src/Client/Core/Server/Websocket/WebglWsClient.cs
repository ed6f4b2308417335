using System.Net.WebSockets;
using Murvel.Platform.Stages;
using Murvel.Shared.Network;

namespace Murvel.Client.Core;

/// <summary>The client for a game in a web page, whose websockets are the page's. Whoever waits for an answer hears at once when the line is cut.</summary>
public sealed class WebglWsClient : WsClient, IWebsocketClient
{
    private static readonly TimeSpan ConnectTimeout = TimeSpan.FromSeconds(12);

    private readonly WebglWsBridge _bridge;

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
        _bridge = bridge;
        OnDisconnect += AbortRequests;
    }

    /// <summary>The page takes a message at once.</summary>
    protected override int SentPerUpdate => int.MaxValue;

    /// <summary>The browser keeps the line alive.</summary>
    protected override bool SendsPings => false;

    public void Dispose() => Disconnect();

    protected override async Task<WebSocket> OpenSocketAsync(string url)
    {
        var socket = new PageWebSocket(_bridge, url);
        try
        {
            await socket.ConnectAsync(ConnectTimeout);
            return socket;
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }
}
