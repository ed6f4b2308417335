using System.Diagnostics;

namespace Murvel.Benchmarks.Locations;

/// <summary>The game as a program of its own, which is ended at disposal. Needs a display.</summary>
internal sealed class GameProcess(string program, string dataFolder) : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    private Process? _game;

    public static string ReleaseBuild => Path.GetFullPath("src/Game/bin/Release/net10.0/Murvel.Game");

    /// <summary>Returns when its first scene is loaded.</summary>
    public void Start()
    {
        var log = Path.Combine(dataFolder, "output_log4net.txt");
        File.Delete(log);
        _game = Process.Start(program, ["--data", dataFolder, "--language", "English"]);
        for (var watch = Stopwatch.StartNew(); !File.Exists(log) || !File.ReadAllText(log).Contains("Application load time");)
        {
            if (_game.HasExited || watch.Elapsed > Patience)
                throw new InvalidOperationException($"{program} has shown no scene.");
            Thread.Sleep(10);
        }
    }

    public void Dispose()
    {
        _game?.Kill();
        _game?.WaitForExit();
        _game?.Dispose();
    }
}
