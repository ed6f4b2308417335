/*
 * Base for metrics that time something with a stopwatch; subclasses decide when it runs.
 */
using System.Diagnostics;

namespace Murvel.Client.Support;

/// <summary>Milliseconds.</summary>
public abstract class StopwatchBenchmarkMetric(BenchmarkMetricDescription description) : BenchmarkMetric(description)
{
    private readonly Stopwatch _watch = new();

    /// <summary>
    /// Can be read while the watch runs, giving the time so far; after `Stop` it keeps the final
    /// time.
    /// </summary>
    public override float Value => _watch.ElapsedMilliseconds;

    protected bool IsRunning => _watch.IsRunning;

    protected void Restart() => _watch.Restart();

    protected void Stop() => _watch.Stop();
}
