using System.Diagnostics;
using System.Globalization;
using System.Text.Json;

namespace Murvel.Playing.Endurance;

/// <summary>
/// A game in a process of its own, which can be killed and whose memory no other test shares. It is the running program again: that
/// has to call <see cref="RunIfAsked"/> before anything else.
/// </summary>
public sealed class PlayProcess : IDisposable
{
    private const string Variable = "MURVEL_TEST_PLAY";

    private readonly Process _process;
    private readonly Task<string> _errors;
    private volatile bool _isKilled;

    private PlayProcess(params object[] task)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment[Variable] = string.Join('\n', task);
        _process = Process.Start(start)!;
        _errors = _process.StandardError.ReadToEndAsync();
    }

    /// <summary>A <see cref="Busybody"/> goes on in a folder, with a <see cref="ProgressReport"/> at the start and each save.</summary>
    /// <param name="life">Counts the starts in that folder; each is later than the one before has ended.</param>
    public static PlayProcess KeepBusy(string folder, int life) => new(nameof(KeepBusy), life, folder);

    /// <summary>A <see cref="Wanderer"/> plays so long, and gives a <see cref="MemoryReport"/> after each quarter.</summary>
    /// <param name="hours">0 for a few minutes in a few places.</param>
    public static PlayProcess Wander(int hours) => new(nameof(Wander), hours);

    public static void RunIfAsked()
    {
        if (Environment.GetEnvironmentVariable(Variable)?.Split('\n') is not [var task, var number, .. var rest])
            return;

        try
        {
            if (task == nameof(KeepBusy))
                ReportedPlay.KeepBusy(rest[0], int.Parse(number, CultureInfo.InvariantCulture), Tell);
            else
                ReportedPlay.Wander(int.Parse(number, CultureInfo.InvariantCulture), Tell);
        }
        catch (Exception error)
        {
            Console.Error.WriteLine(error);
            Environment.Exit(1);
        }

        Environment.Exit(0);
    }

    /// <summary>Waits for the next report; null when the process has ended.</summary>
    /// <exception cref="PlayException">It has failed.</exception>
    public T? Read<T>()
        where T : class
    {
        // Libraries write there, too, and a kill may cut the last line.
        while (_process.StandardOutput.ReadLine() is { } line)
        {
            if (line is ['{', .., '.'])
                return JsonSerializer.Deserialize<T>(line[..^1]);
        }

        _process.WaitForExit();
        return _isKilled || _process.ExitCode == 0 ? null : throw new PlayException(_errors.Result);
    }

    public void Kill()
    {
        _isKilled = !_process.HasExited;
        _process.Kill();
    }

    public void Dispose()
    {
        _process.Kill();
        _process.WaitForExit();
        _process.Dispose();
    }

    private static void Tell(object report) => Console.WriteLine(JsonSerializer.Serialize(report) + '.');
}
