using Murvel.Client.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Vertices that the last frame drew.</summary>
[TypeKey<BenchmarkMetric>("vertices")]
public sealed class VerticesBenchmarkMetric(BenchmarkMetricDescription description, GameManager game) : PerFrameBenchmarkMetric(description)
{
    private readonly Func<long> _counter = ProfilerCounters.Find("render", "Vertices Count", game.Stage.Rendering);
    private long _count;

    public override float Value => _count;

    protected override void OnUpdate(float deltaTime) => _count = _counter();
}
