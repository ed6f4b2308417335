namespace Murvel.Shared.Network;

/// <summary>Where the network code writes what happened to it.</summary>
public interface ILogger
{
    void LogError(string message);

    void LogWarning(string message);

    void LogInfo(string message);

    void LogException(string message, Exception exception);
}
