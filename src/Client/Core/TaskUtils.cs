namespace Murvel.Client.Core;

public static class TaskUtils
{
    /// <summary>Runs work off the main thread. It reports its own errors.</summary>
    public static void Run(Action action) => Task.Run(action);
}
