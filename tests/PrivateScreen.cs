using System.Diagnostics;

namespace Murvel.Tests;

/// <summary>
/// A virtual screen with a mouse and keys of its own. On the screen that all tests share, another test's window can cover the one
/// that is clicked, and another test's hand moves the same mouse.
/// </summary>
internal sealed class PrivateScreen : IDisposable
{
    private readonly Process _server;

    public PrivateScreen()
    {
        _server = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", "1920x1080x24", "-nolisten", "tcp", "-noreset"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        _server.ErrorDataReceived += static (_, _) => { };
        _server.BeginErrorReadLine();
        Name = $":{_server.StandardOutput.ReadLine()}";
    }

    public static bool IsPossible => IsInstalled("Xvfb") && IsInstalled("xdotool");

    /// <summary>For DISPLAY.</summary>
    public string Name { get; }

    /// <summary>Moves the mouse and presses keys.</summary>
    /// <returns>What xdotool says.</returns>
    public string Hand(params string[] arguments)
    {
        var start = new ProcessStartInfo("xdotool", arguments) { RedirectStandardOutput = true };
        start.Environment["DISPLAY"] = Name;
        using var hand = Process.Start(start)!;
        var said = hand.StandardOutput.ReadToEnd();
        hand.WaitForExit();
        return said.Trim();
    }

    public void Dispose()
    {
        _server.Kill();
        _server.WaitForExit();
        _server.Dispose();
    }

    private static bool IsInstalled(string program) =>
        Environment.GetEnvironmentVariable("PATH")!.Split(Path.PathSeparator).Any(folder => File.Exists(Path.Combine(folder, program)));
}
