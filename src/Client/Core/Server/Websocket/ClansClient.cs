using Murvel.Platform.Stages;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans;

namespace Murvel.Client.Core;

/// <summary>The connection to the clan server. Times are in seconds.</summary>
public sealed class ClansClient(Stage stage, string connectionString, float pingInterval, float responseTimeout, int maxSendBufferSize)
    : WsClient(
        new ClanCommandsRegistry(),
        connectionString,
        TimeSpan.FromSeconds(pingInterval),
        TimeSpan.FromSeconds(responseTimeout),
        new StageTimeProvider(stage.Time),
        new ClansWsClientLogger(stage.Log),
        maxSendBufferSize);
