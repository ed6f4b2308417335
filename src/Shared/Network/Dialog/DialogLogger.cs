namespace Murvel.Shared.Network.Dialog;

/// <summary>The log lines of one connection, raised on its owner's thread.</summary>
public sealed class DialogLogger
{
    public event Action<string>? OnInfo;

    public event Action<string>? OnWarning;

    public event Action<string>? OnError;

    public void LogInfo(string message) => OnInfo?.Invoke(message);

    public void LogWarning(string message) => OnWarning?.Invoke(message);

    public void LogError(string message) => OnError?.Invoke(message);
}
