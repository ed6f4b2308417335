/*
 * Passes the clan connection's messages on to the game's log; an exception is logged whole, after
 * its message as an error of its own unless that is empty.
 */
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Network;

namespace Murvel.Client.Core;

public sealed class ClansWsClientLogger(Log log) : ILogger
{
    public void LogError(string message) => log.Error(message);

    public void LogWarning(string message) => log.Warning(message);

    public void LogInfo(string message) => log.Info(message);

    public void LogException(string message, Exception exception)
    {
        if (message.Length > 0)
            log.Error(message);
        log.Exception(exception);
    }
}
