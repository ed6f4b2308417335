namespace Murvel.Client.Core;

public static class TaskUtils
{
    /// <summary>Runs work off the main thread, unless the game has to be repeatable. It reports its own errors.</summary>
    public static void Run(DevelopmentSettings switches, Action action)
    {
        if (switches.Repeatable)
            action();
        else
            Task.Run(action);
    }
}
