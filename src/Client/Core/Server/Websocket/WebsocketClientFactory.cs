using Murvel.Platform.Stages;
using Murvel.Shared.Network;

namespace Murvel.Client.Core;

public static class WebsocketClientFactory
{
    /// <summary>Times are in seconds.</summary>
    public static IWebsocketClient Create(
        Stage stage,
        UshortBasedCommandRegistry commandsRegistry,
        string connectionString,
        float pingInterval,
        float responseTimeout,
        int maxSendBufferSize) =>
        new NativeWsWebsocketClient(
            stage,
            commandsRegistry,
            connectionString,
            TimeSpan.FromSeconds(pingInterval),
            TimeSpan.FromSeconds(responseTimeout),
            maxSendBufferSize);
}
