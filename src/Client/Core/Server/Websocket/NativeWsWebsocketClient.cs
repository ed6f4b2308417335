/*
 * Fits WsClient to IWebsocketClient for a game outside a web page: the base class does the work,
 * with the stage's clock and a logger that shortens exceptions, and disposal is just a disconnect.
 */
using Murvel.Platform.Stages;
using Murvel.Shared.Network;

namespace Murvel.Client.Core;

/// <summary>The client over the system's own websockets.</summary>
public sealed class NativeWsWebsocketClient(
    Stage stage,
    UshortBasedCommandRegistry commandsRegistry,
    string connectionString,
    TimeSpan pingInterval,
    TimeSpan responseTimeout,
    int maxSendBufferSize)
    : WsClient(
        commandsRegistry,
        connectionString,
        pingInterval,
        responseTimeout,
        new StageTimeProvider(stage.Time),
        new NativeWsClientLogger(stage.Log),
        maxSendBufferSize), IWebsocketClient
{
    public void Dispose() => Disconnect();
}
