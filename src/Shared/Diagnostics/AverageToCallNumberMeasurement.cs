/*
 * Measures repeated sections with two stopwatches: one gathers time over the whole batch, the
 * other times a single section for the extremes. Begin and End must be called in pairs, and the
 * End that reaches the call limit logs and starts a new batch. Being a mutable struct, it must be
 * kept in one variable, since a copy counts on its own.
 */
using Murvel.Shared.Extensions;

namespace Murvel.Shared.Diagnostics;

/// <summary>Times the sections between <see cref="Begin"/> and <see cref="End"/> and logs averages every few calls.</summary>
public struct AverageToCallNumberMeasurement(string label, int callNumber)
{
    private readonly int _callNumber = callNumber;
    private readonly string _s = label;
    private StructStopwatch _allTime;
    private StructStopwatch _exeTime;
    private int _callCounter;
    /// <summary>
    /// Starts at the largest value so that the first section always replaces it.
    /// </summary>
    private long _minExeMs = long.MaxValue;
    private long _maxExeMs;

    public void Begin()
    {
        _allTime.Start();
        _exeTime.Start();
        _callCounter++;
    }

    public void End()
    {
        var ms = _exeTime.ElapsedMilliseconds;
        _exeTime.Reset();
        _allTime.Stop();
        _minExeMs = Math.Min(_minExeMs, ms);
        _maxExeMs = Math.Max(_maxExeMs, ms);
        // With a limit of 3 and sections of 2, 4 and 6 ms, the third End logs an average of 12 / 3
        // = 4 and minmax 2-6.
        if (_callCounter >= _callNumber)
            Flush();
    }

    public void Flush()
    {
        var total = _allTime.ElapsedMilliseconds;
        // Guards against dividing by zero when Flush is called before any Begin.
        var average = _callCounter == 0 ? 0 : (double)total / _callCounter;
        GameLog.Info(
            $"{_s} perf time calls {_callCounter}. avgPerCall:{average.ToStringLookup(5)} " +
            $"totalTime:{total.ToStringLookup()} minmax:{_minExeMs}-{_maxExeMs}");

        _allTime.Reset();
        _callCounter = 0;
        _minExeMs = long.MaxValue;
        _maxExeMs = 0;
    }
}
