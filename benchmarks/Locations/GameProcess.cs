using System.Diagnostics;
using Murvel.Client.Interface;

namespace Murvel.Benchmarks.Locations;

/// <summary>The game as a program of its own, which is ended at disposal. Needs a display.</summary>
internal sealed class GameProcess(string program, string dataFolder) : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    private Process? _game;

    /// <summary>What <c>./play</c> runs: the native program, if it was made.</summary>
    public static string PlayedBuild =>
        Path.GetFullPath(File.Exists("artifacts/native/Murvel.Game") ? "artifacts/native/Murvel.Game" : "artifacts/game/Murvel.Game");

    /// <summary>Returns when its first scene is loaded.</summary>
    public Process Start()
    {
        var (log, preferences) = (Path.Combine(dataFolder, "output_log4net.txt"), Path.Combine(dataFolder, "preferences.json"));
        File.Delete(log);
        if (!File.Exists(preferences))
            File.WriteAllText(preferences, $$"""{"{{LicenseDialog.License}}":1}"""); // Nobody is there to accept the terms.
        _game = Process.Start(program, ["--data", dataFolder, "--language", "English"]);
        for (var watch = Stopwatch.StartNew(); !File.Exists(log) || !File.ReadAllText(log).Contains("Application load time");)
        {
            if (_game.HasExited || watch.Elapsed > Patience)
                throw new InvalidOperationException($"{program} has shown no scene.");
            Thread.Sleep(10);
        }

        return _game;
    }

    public void Dispose()
    {
        _game?.Kill();
        _game?.WaitForExit();
        _game?.Dispose();
    }
}
