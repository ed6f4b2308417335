/*
 * Takes the chat's log lines by severity, errors with or without an exception.
 */
namespace Murvel.Shared.Network.Chat;

public interface IChatLogger
{
    void LogDebug(string text);

    void LogInfo(string text);

    void LogWarning(string text);

    void LogError(string text);

    void LogError(Exception error, string text);
}
