using Murvel.Platform.Objects;
using Murvel.Shared.Diagnostics;

namespace Murvel.Platform.Diagnostics;

/// <summary>Where a stage reports to; the game hangs its log file in.</summary>
public sealed class Log
{
    /// <summary>Receives level, text, and the exception if there was one. Without a listener lines go to standard error.</summary>
    public event Action<LogLevel, string, Exception?>? Written;

    /// <summary>Off, nobody hears anything.</summary>
    public bool IsEnabled { get; set; } = true;

    public void Info(string text) => Write(LogLevel.Info, text, null, null);

    public void Warning(string text, object? about = null) => Write(LogLevel.Warning, text, about, null);

    public void Error(string text, object? about = null) => Write(LogLevel.Error, text, about, null);

    public void Exception(Exception error, object? about = null) => Write(LogLevel.Error, error.Message, about, error);

    /// <summary>Takes a line of another log.</summary>
    public void Write(LogLevel level, string text, Exception? error) => Write(level, text, null, error);

    private void Write(LogLevel level, string text, object? about, Exception? error)
    {
        if (!IsEnabled)
            return;

        var line = about switch
        {
            Component component => $"{component.Owner?.Path} ({component.GetType().Name}): {text}",
            null => text,
            _ => $"{about}: {text}",
        };
        if (Written is { } written)
            written(level, line, error);
        else
            Console.Error.WriteLine(error is null ? $"{level}: {line}" : $"{level}: {line}\n{error}");
    }
}
