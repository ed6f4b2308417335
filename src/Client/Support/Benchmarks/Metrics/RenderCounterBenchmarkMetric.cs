using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>A counter of the renderer, as it was in the last frame.</summary>
/// <param name="counter">Its name among the profiler's.</param>
public abstract class RenderCounterBenchmarkMetric(BenchmarkMetricDescription description, GameManager game, string counter)
    : PerFrameBenchmarkMetric(description)
{
    private readonly Func<long> _counter = ProfilerCounters.Find("render", counter, game.Stage.Rendering);
    private long _count;

    public override float Value => _count;

    protected override void OnUpdate(float deltaTime) => _count = _counter();
}
