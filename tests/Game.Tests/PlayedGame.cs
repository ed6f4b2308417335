using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Murvel.Tests;

namespace Murvel.Game.Tests;

/// <summary>The real program in its window, played with the mouse and the keys of a screen of its own.</summary>
public sealed class PlayedGame : IDisposable
{
    /// <summary>A slow machine draws few frames a second, and a key has to be down in one of them.</summary>
    private const string Hold = "0.3";

    private readonly PrivateScreen _screen = new();
    private readonly Process _process;
    private readonly string _log;
    private readonly string _window;

    public PlayedGame(string dataFolder)
    {
        _log = Path.Combine(dataFolder, "output_log4net.txt");
        File.Delete(_log);
        var program = Environment.GetEnvironmentVariable("MURVEL_PROGRAM") ?? Path.Combine(AppContext.BaseDirectory, "Murvel.Game");

        // Tests that run under nohup would pass their deafness to a closing terminal on to the game.
        _process = Process.Start("env", ["--default-signal=HUP", $"DISPLAY={_screen.Name}", program, "--data", dataFolder, "--language", "English"]);
        WaitFor("First frame after");
        _window = _screen.Hand("search", "--sync", "--pid", _process.Id.ToString(CultureInfo.InvariantCulture)).Split('\n')[0];
    }

    public string Log => File.Exists(_log) ? File.ReadAllText(_log) : string.Empty;

    public void WaitFor(string line) => Until(() => Log.Contains(line), line);

    /// <summary>Clicks until a line appears in the log.</summary>
    public void ClickFor(Vector2 at, string line) => Until(
        () =>
        {
            Click(at);
            return Log.Contains(line);
        },
        line);

    /// <summary>Presses keys, one after another and each for some seconds, until a line appears in the log.</summary>
    public void PressFor(string line, params (string Key, double Seconds)[] keys) => Until(
        () =>
        {
            foreach (var (key, seconds) in keys)
                Press(key, seconds);
            return Log.Contains(line);
        },
        line);

    /// <param name="key">As X11 calls it.</param>
    public void Press(string key, double seconds) => _screen.Hand(
        "windowfocus", _window, "keydown", key, "sleep", seconds.ToString(CultureInfo.InvariantCulture), "keyup", key, "sleep", Hold);

    /// <summary>Leaves the game as a player does: by the back key and the button that then appears.</summary>
    public void Quit(Vector2 quitButton)
    {
        Until(
            () =>
            {
                _screen.Hand("windowfocus", _window, "keydown", "Escape", "sleep", Hold, "keyup", "Escape", "sleep", "1");
                Click(quitButton);
                return _process.WaitForExit(TimeSpan.FromSeconds(5));
            },
            "the end of the program");
        Assert.Equal(0, _process.ExitCode);
    }

    /// <summary>Closes the terminal that the game was started from.</summary>
    public void CloseTerminal()
    {
        using (var kill = Process.Start("kill", ["-HUP", _process.Id.ToString(CultureInfo.InvariantCulture)]))
            kill.WaitForExit();
        Assert.True(_process.WaitForExit(TimeSpan.FromSeconds(600)));
        Assert.Equal(0, _process.ExitCode);
    }

    public void Dispose()
    {
        if (!_process.HasExited)
            _process.Kill();
        _process.Dispose();
        _screen.Dispose();
    }

    private void Click(Vector2 at)
    {
        var (x, y) = (at.X.ToString("0", CultureInfo.InvariantCulture), at.Y.ToString("0", CultureInfo.InvariantCulture));
        _screen.Hand("mousemove", "--window", _window, x, y, "sleep", Hold, "mousedown", "1", "sleep", Hold, "mouseup", "1", "sleep", Hold);
    }

    private void Until(Func<bool> condition, string wanted)
    {
        for (var watch = Stopwatch.StartNew(); !condition(); Thread.Sleep(100))
            Assert.True(watch.Elapsed.TotalSeconds < 600, $"No {wanted} within ten minutes. Log:\n{Log}");
    }
}
