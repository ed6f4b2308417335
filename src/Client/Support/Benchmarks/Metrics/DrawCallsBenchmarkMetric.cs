using Murvel.Client.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Draw calls of the last frame.</summary>
[TypeKey<BenchmarkMetric>("draw_calls")]
public sealed class DrawCallsBenchmarkMetric(BenchmarkMetricDescription description, GameManager game) : PerFrameBenchmarkMetric(description)
{
    private readonly Func<long> _counter = ProfilerCounters.Find("render", "Draw Calls Count", game.Stage.Rendering);
    private long _count;

    public override float Value => _count;

    protected override void OnUpdate(float deltaTime) => _count = _counter();
}
