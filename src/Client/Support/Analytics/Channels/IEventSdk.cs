namespace Murvel.Client.Support;

/// <summary>A service that counts events and delivers messages. It may answer on any thread.</summary>
public interface IEventSdk
{
    /// <summary>Looks whether the device has all that it needs.</summary>
    /// <param name="onEnd">Gets none if it has, else what is wrong.</param>
    /// <param name="onToken">Called when messages can reach this device.</param>
    /// <param name="onMessage">Hears of each message that arrives from then on.</param>
    void CheckAndFixDependencies(Action<string?> onEnd, Action onToken, Action<PushMessage> onMessage);

    /// <param name="parameters">Texts and numbers.</param>
    void LogEvent(string name, IReadOnlyDictionary<string, object> parameters);
}

/// <param name="Data">For the game alone: whatever the sender put in.</param>
public sealed record PushMessage(string From, string MessageId, string Error, IReadOnlyDictionary<string, string> Data);
