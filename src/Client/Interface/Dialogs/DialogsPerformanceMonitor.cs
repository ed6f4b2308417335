/*
 * Times a window from RegisterDialogShow to the end of the frame, where the Measure routine stops
 * the stopwatch and passes the result to Record. The id and the stopwatch are shared fields, so
 * one measurement runs at a time. Record keeps a short history per id and logs its average.
 */
using System.Collections;
using System.Diagnostics;
using Murvel.Client.Core;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Measures, while it is switched on for developers, how long fullscreen windows take to open.</summary>
public sealed class DialogsPerformanceMonitor : ControllerBase
{
    [Authored] private bool _isEnabled;
    [Authored] private int _maxCount = 10;

    private readonly Stopwatch _perfCheckStopWatch = new();
    private readonly Dictionary<string, List<long>> _performances = [];
    private Routine? _perfCheckCoroutine;
    private string _currentDialog = "";

    public void RegisterDialogShow(string id)
    {
        if (!_isEnabled)
            return;
        // A second window registered before the frame ends takes over the id and restarts the
        // clock; the waiting routine is reused, so only the later window gets a record.
        _currentDialog = id;
        _perfCheckStopWatch.Restart();
        if (_perfCheckCoroutine is null or { IsDone: true })
            _perfCheckCoroutine = Run(Measure());
    }

    public void Reset() => _performances.Clear();

    /// <summary>Keeps the last ones, without those that took more than twice as long as the fastest.</summary>
    public void Record(string id, long millis)
    {
        if (!_performances.TryGetValue(id, out var records))
            _performances.Add(id, records = []);
        records.Add(millis);
        while (records.Count > _maxCount)
            records.RemoveAt(0);
        // With 40, 50 and 90 the limit is 80: 90 goes and the logged average is 45. The newest
        // record may be the one dropped, though its time is still logged.
        var longest = records.Min() * 2;
        records.RemoveAll(record => record > longest);
        Stage.Log.Info($"Dialog show: {millis}ms, average in {records.Count} is {records.Sum() / records.Count}");
    }

    private IEnumerator Measure()
    {
        yield return Wait.FrameEnd;
        _perfCheckStopWatch.Stop();
        Record(_currentDialog, _perfCheckStopWatch.ElapsedMilliseconds);
    }
}
