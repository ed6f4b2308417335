using Murvel.Platform.Stages;

namespace Murvel.Client.Support;

/// <summary>Milliseconds from the start of the game to the first scene.</summary>
public sealed class GameLoadTimeBenchmarkMetric(BenchmarkMetricDescription description, Clock clock)
    : SceneSwitchTimeBenchmarkMetric(description)
{
    private float? _value;

    public override float Value => _value ?? 0;

    public override void OnSceneLoadStarted(bool isGlobalMap) => _value ??= (float)(clock.RealNow * 1000);

    public override void OnSceneLoadFinished(bool isGlobalMap)
    {
    }
}
