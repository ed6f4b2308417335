/*
 * Runs the other game in a temporary folder of its own and reads its figures from its log. The
 * constructor writes the world and the settings, then starts the game once and ends it, so that
 * later starts find land that is already made. After that, a caller uses Start, ReadRate and End
 * in turn, and Dispose at the end. Start empties the way for a new log, so ReadRate sees only the
 * reports since the latest start.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Murvel.Benchmarks.Peer;

/// <summary>
/// Minetest, an open voxel game that a player may know: started as a program, in a world that exists already. Its figures depend on that
/// world, so the seed is given.
/// </summary>
internal sealed partial class PeerGame : IDisposable
{
    public static readonly TimeSpan ReportPeriod = TimeSpan.FromSeconds(5);

    private static readonly string[] Programs = ["/usr/games/minetest", "/usr/bin/minetest", "/usr/local/bin/minetest"];

    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    private readonly string _folder = Directory.CreateTempSubdirectory("murvel-peer").FullName;
    private Process? _game;

    /// <summary>
    /// Program must not be null here, since the constructor starts the game.
    /// </summary>
    public PeerGame(int seed)
    {
        var world = Directory.CreateDirectory(Path.Combine(_folder, "world")).FullName;
        File.WriteAllText(Path.Combine(world, "world.mt"), "gameid = minetest\nbackend = sqlite3\nplayer_backend = sqlite3\nauth_backend = sqlite3\n");
        File.WriteAllText(
            Path.Combine(_folder, "settings.conf"),
            $"""
            fixed_map_seed = {seed}
            screen_w = 1280
            screen_h = 720
            fps_max = 1000
            fps_max_unfocused = 1000
            vsync = false
            debug_log_level = info
            profiler_print_interval = {ReportPeriod.TotalSeconds}

            """);
        Start();
        Thread.Sleep(TimeSpan.FromSeconds(15)); // It makes the land around the player.
        End();
    }

    /// <summary>
    /// The first of the known paths that exists, or null if the game isn't installed.
    /// </summary>
    public static string? Program => Programs.FirstOrDefault(File.Exists);

    private string Log => Path.Combine(_folder, "log.txt");

    /// <summary>Returns when the player can walk.</summary>
    public Process Start()
    {
        // A line left by an earlier start would end the wait below at once.
        File.Delete(Log);
        var start = new ProcessStartInfo(Program!, [
            "--go", "--gameid", "minetest", "--name", "player", "--world", Path.Combine(_folder, "world"),
            "--config", Path.Combine(_folder, "settings.conf"), "--logfile", Log,
        ]);
        start.RedirectStandardError = start.RedirectStandardOutput = true;
        // Files that the game looks for or keeps under the home directory go to the temporary
        // folder too.
        start.Environment["HOME"] = _folder;
        _game = Process.Start(start)!;
        // The output is read and dropped; if nobody read it, a full pipe could block the game.
        _game.OutputDataReceived += static (_, _) => { };
        _game.ErrorDataReceived += static (_, _) => { };
        _game.BeginOutputReadLine();
        _game.BeginErrorReadLine();
        for (var watch = Stopwatch.StartNew(); !ReadLog().Contains("joins game"); Thread.Sleep(5))
        {
            if (_game.HasExited || watch.Elapsed > Patience)
                throw new InvalidOperationException("Minetest has shown no world.");
        }

        return _game;
    }

    /// <summary>Frames a second in its best report.</summary>
    public double ReadRate() =>
        Frames().Matches(ReadLog()).Max(static report => double.Parse(report.Groups[1].Value, CultureInfo.InvariantCulture)) / ReportPeriod.TotalSeconds;

    /// <summary>
    /// Waits for the exit, so that the files are no longer in use when the log or folder is
    /// deleted. It may be called again, as the field is null afterwards.
    /// </summary>
    public void End()
    {
        _game?.Kill();
        _game?.WaitForExit();
        _game?.Dispose();
        _game = null;
    }

    public void Dispose()
    {
        End();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// The group captures how many frames were counted in a report: 600x in 5 s makes 120 frames a
    /// second.
    /// </summary>
    [GeneratedRegex(@"updateFrame\(\): update frame \[ms\][ .]*\s(\d+)x")]
    private static partial Regex Frames();

    private string ReadLog()
    {
        if (!File.Exists(Log))
            return "";
        // The game still has the log open for writing, so the reader has to permit that.
        using var reader = new StreamReader(new FileStream(Log, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }
}
