namespace Murvel.Shared.Diagnostics;

/// <summary>
/// The way to the log for every layer. The program that runs decides where the lines go by listening to
/// <see cref="Written"/>, which may be raised on any thread.
/// </summary>
public static class Log
{
    public static event Action<LogLevel, string, Exception?>? Written;

    public static void Info(string message) => Written?.Invoke(LogLevel.Info, message, null);

    public static void Warning(string message) => Written?.Invoke(LogLevel.Warning, message, null);

    public static void Error(string message, Exception? exception = null) =>
        Written?.Invoke(LogLevel.Error, message, exception);
}
