namespace Murvel.Shared.Diagnostics;

/// <summary>
/// The way to the game's log for code that has no other. The program that runs decides where the lines go by listening
/// to <see cref="Written"/>, which may be raised on any thread; until then they go to standard error.
/// </summary>
public static class GameLog
{
    public static event Action<LogLevel, string, Exception?>? Written;

    public static void Info(string message) => Write(LogLevel.Info, message, null);

    public static void Warning(string message) => Write(LogLevel.Warning, message, null);

    public static void Error(string message, Exception? exception = null) =>
        Write(LogLevel.Error, message, exception);

    private static void Write(LogLevel level, string message, Exception? exception)
    {
        if (Written is { } written)
            written(level, message, exception);
        else
            Console.Error.WriteLine(exception == null ? $"{level}: {message}" : $"{level}: {message}\n{exception}");
    }
}
