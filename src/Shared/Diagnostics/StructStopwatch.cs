/*
 * Measures time over one or more runs, in a value that is a stopped watch at zero by default.
 * Start notes a timestamp, Stop folds the run into the saved total, and the readings all go
 * through GetRawElapsedTicks, so they work running or stopped.
 */
using System.Diagnostics;

namespace Murvel.Shared.Diagnostics;

/// <summary>A stopwatch as a plain value, without an allocation of its own: change it in place, not through a copy.</summary>
public struct StructStopwatch
{
    private static readonly double tickFrequency =
        IsHighResolution ? (double)TimeSpan.TicksPerSecond / Stopwatch.Frequency : 1;

    // Both in the platform timer's own ticks.
    private long elapsed;
    private long startTimeStamp;
    private bool isRunning;

    public static long Frequency => Stopwatch.Frequency;

    public static bool IsHighResolution => Stopwatch.IsHighResolution;

    public readonly bool IsRunning => isRunning;

    public readonly long ElapsedTicks => GetRawElapsedTicks();

    public readonly TimeSpan Elapsed => new(GetElapsedDateTimeTicks());

    public readonly long ElapsedMilliseconds => GetElapsedDateTimeTicks() / TimeSpan.TicksPerMillisecond;

    public static StructStopwatch StartNew()
    {
        var stopwatch = new StructStopwatch();
        stopwatch.Start();
        return stopwatch;
    }

    public static long GetTimestamp() => Stopwatch.GetTimestamp();

    public void Start()
    {
        // A second Start must not move the start time, or the run so far would be lost.
        if (isRunning)
            return;
        startTimeStamp = GetTimestamp();
        isRunning = true;
    }

    public void Stop()
    {
        if (!isRunning)
            return;
        // Must come before isRunning is cleared, since the reading adds the current run only while
        // it is set.
        elapsed = Math.Max(0, GetRawElapsedTicks());
        isRunning = false;
    }

    public void Reset() => this = default;

    public void Restart()
    {
        Reset();
        Start();
    }

    /// <summary>
    /// With 100 saved, a start at 1000 and a timer now at 1030, this gives 130.
    /// </summary>
    public readonly long GetRawElapsedTicks() => isRunning ? elapsed + GetTimestamp() - startTimeStamp : elapsed;

    /// <summary>In units of 100 nanoseconds.</summary>
    public readonly long GetElapsedDateTimeTicks() => (long)(GetRawElapsedTicks() * tickFrequency);
}
