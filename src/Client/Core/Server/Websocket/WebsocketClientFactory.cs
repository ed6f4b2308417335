/*
 * Chooses the connection by whether a page bridge is given: without one the system's websockets
 * are used, with one the page's. Both kinds get the same arguments, with the times converted to
 * TimeSpan. Several clients can share a bridge, since it tells their sockets apart by id.
 */
using Murvel.Platform.Stages;
using Murvel.Shared.Network;

namespace Murvel.Client.Core;

public static class WebsocketClientFactory
{
    /// <summary>Times are in seconds.</summary>
    /// <param name="page">The page's sockets, where the game runs in one.</param>
    public static IWebsocketClient Create(
        Stage stage,
        UshortBasedCommandRegistry commandsRegistry,
        string connectionString,
        float pingInterval,
        float responseTimeout,
        int maxSendBufferSize,
        WebglWsBridge? page = null)
    {
        var (ping, patience) = (TimeSpan.FromSeconds(pingInterval), TimeSpan.FromSeconds(responseTimeout));
        return page is null
            ? new NativeWsWebsocketClient(stage, commandsRegistry, connectionString, ping, patience, maxSendBufferSize)
            : new WebglWsClient(stage, page, commandsRegistry, connectionString, ping, patience, maxSendBufferSize);
    }
}
