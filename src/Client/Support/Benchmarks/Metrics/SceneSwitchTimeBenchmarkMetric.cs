/*
 * Times scene loads of the kinds that a subclass accepts in `Measures`: the start of a load
 * restarts the stopwatch and its end stops it, while other loads leave it alone.
 */
namespace Murvel.Client.Support;

public abstract class SceneSwitchTimeBenchmarkMetric(BenchmarkMetricDescription description) : StopwatchBenchmarkMetric(description)
{
    public virtual void OnSceneLoadStarted(bool isGlobalMap)
    {
        if (Measures(isGlobalMap))
            Restart();
    }

    public virtual void OnSceneLoadFinished(bool isGlobalMap)
    {
        if (Measures(isGlobalMap))
            Stop();
    }

    protected abstract bool Measures(bool isGlobalMap);
}
