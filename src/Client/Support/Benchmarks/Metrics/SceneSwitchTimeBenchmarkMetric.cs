namespace Murvel.Client.Support;

public abstract class SceneSwitchTimeBenchmarkMetric(BenchmarkMetricDescription description) : StopwatchBenchmarkMetric(description)
{
    public abstract void OnSceneLoadStarted(bool isGlobalMap);

    public abstract void OnSceneLoadFinished(bool isGlobalMap);
}
