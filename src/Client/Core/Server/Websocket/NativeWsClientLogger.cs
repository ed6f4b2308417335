using Murvel.Platform.Diagnostics;
using Murvel.Shared.Network;

namespace Murvel.Client.Core;

/// <summary>Of exceptions, tells only the reason: connections of this kind come and go.</summary>
public sealed class NativeWsClientLogger(Log log) : ILogger
{
    public void LogError(string message) => log.Error(message);

    public void LogWarning(string message) => log.Warning(message);

    public void LogInfo(string message) => log.Info(message);

    public void LogException(string message, Exception exception) => log.Error($"{message}: {exception.Message}");
}
