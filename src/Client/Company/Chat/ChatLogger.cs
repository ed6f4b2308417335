using Murvel.Platform.Diagnostics;
using Murvel.Shared.Network.Chat;

namespace Murvel.Client.Company;

/// <summary>Writes the chat's lines into the game's log, and only some of those that a lost line repeats.</summary>
public sealed class ChatLogger(Log log) : IChatLogger
{
    private const string Tag = "ChatLogger ";
    private const int WrittenOfSuppressed = 5;

    private int _suppressed;

    /// <summary>Of the errors only every fifth is written.</summary>
    public bool SuppressErrors { get; set; }

    public void LogDebug(string text) => log.Info(Tag + text);

    public void LogInfo(string text)
    {
        if (text.Contains("failed to connect"))
            LogError(text);
        else
            log.Info(Tag + text);
    }

    public void LogWarning(string text) => log.Warning(Tag + text);

    public void LogError(string text)
    {
        if (SuppressErrors && ++_suppressed < WrittenOfSuppressed)
            return;

        _suppressed = 0;
        log.Error(Tag + text);
    }

    public void LogError(Exception error, string text) => log.Error($"{Tag}{text}\n{error}");
}
