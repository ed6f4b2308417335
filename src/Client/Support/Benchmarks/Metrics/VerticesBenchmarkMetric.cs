using Murvel.Client.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Vertices that the last frame drew.</summary>
[TypeKey<BenchmarkMetric>("vertices")]
public sealed class VerticesBenchmarkMetric(BenchmarkMetricDescription description, GameManager game)
    : RenderCounterBenchmarkMetric(description, game, "Vertices Count");
