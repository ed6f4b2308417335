namespace Murvel.Shared.Diagnostics;

/// <summary>The way to the game's log for code that has no other.</summary>
public static class GameLog
{
    private static readonly AsyncLocal<Action<LogLevel, string, Exception?>?> Listener = new();

    /// <summary>Hears the lines that no listener takes, on any thread. Without one they go to standard error.</summary>
    public static event Action<LogLevel, string, Exception?>? Written;

    /// <summary>
    /// Takes the lines that the caller, and all work that it starts, write from now on until the result is disposed. So games that
    /// run side by side each have a log of their own.
    /// </summary>
    public static IDisposable Listen(Action<LogLevel, string, Exception?> listener)
    {
        var listening = new Listening(Listener.Value);
        Listener.Value = listener;
        return listening;
    }

    public static void Info(string message) => Write(LogLevel.Info, message, null);

    public static void Warning(string message) => Write(LogLevel.Warning, message, null);

    public static void Error(string message, Exception? exception = null) =>
        Write(LogLevel.Error, message, exception);

    private static void Write(LogLevel level, string message, Exception? exception)
    {
        if ((Listener.Value ?? Written) is { } written)
            written(level, message, exception);
        else
            Console.Error.WriteLine(exception == null ? $"{level}: {message}" : $"{level}: {message}\n{exception}");
    }

    private sealed class Listening(Action<LogLevel, string, Exception?>? before) : IDisposable
    {
        public void Dispose() => Listener.Value = before;
    }
}
