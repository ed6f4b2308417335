namespace Murvel.Client.Support;

/// <summary>How long the last scene of one kind took to load, or takes so far.</summary>
public sealed class SceneLoadTimeBenchmarkMetric(BenchmarkMetricDescription description, bool ofGlobalMap)
    : SceneSwitchTimeBenchmarkMetric(description)
{
    public override void OnSceneLoadStarted(bool isGlobalMap)
    {
        if (isGlobalMap == ofGlobalMap)
            Restart();
    }

    public override void OnSceneLoadFinished(bool isGlobalMap)
    {
        if (isGlobalMap == ofGlobalMap)
            Stop();
    }
}
