using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;

namespace Murvel.Client.Support;

/// <summary>Timers of the user's session on a Linux with systemd. They go on when the game has ended, and end with the session.</summary>
public sealed class SessionTimers(Action<string> log)
{
    private const string Unit = "murvel-reminder-";

    /// <summary>Replaces all timers that the game has set.</summary>
    public void Set(IReadOnlyList<Reminder> reminders)
    {
        Start("systemctl", ["--user", "--quiet", "stop", Unit + "*.timer"], waits: reminders.Count > 0);
        foreach (var (index, reminder) in reminders.Index())
            Start("systemd-run", Describe(index, reminder), waits: false);
    }

    /// <summary>The arguments of the program that sets a timer.</summary>
    public static IReadOnlyList<string> Describe(int index, Reminder reminder) =>
    [
        "--user", "--quiet", "--collect", string.Create(CultureInfo.InvariantCulture, $"--unit={Unit}{index}"),
        string.Create(CultureInfo.InvariantCulture, $"--on-active={(long)reminder.Delay.TotalSeconds}s"), "--",
        "busctl", "--user", "call", "org.freedesktop.Notifications", "/org/freedesktop/Notifications", "org.freedesktop.Notifications",
        "Notify", "susssasa{sv}i", "Murvel", "0", "", Escape(reminder.Title), Escape(DBusNotifier.Escape(reminder.Text)), "0", "0", "-1",
    ];

    /// <summary>The session replaces names of variables, and a player may be called anything.</summary>
    private static string Escape(string text) => text.Replace("$", "$$", StringComparison.Ordinal);

    private void Start(string program, IReadOnlyList<string> arguments, bool waits)
    {
        const int patience = 1000;
        try
        {
            using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardError = true });
            if (waits)
                process?.WaitForExit(patience);
        }
        catch (Win32Exception error)
        {
            log($"[Notifications]{program}: {error.Message}"); // This system has no such timers.
        }
    }
}
