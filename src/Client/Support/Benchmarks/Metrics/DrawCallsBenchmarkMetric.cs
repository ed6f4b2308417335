using Murvel.Client.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Draw calls of the last frame.</summary>
[TypeKey<BenchmarkMetric>("draw_calls")]
public sealed class DrawCallsBenchmarkMetric(BenchmarkMetricDescription description, GameManager game)
    : RenderCounterBenchmarkMetric(description, game, "Draw Calls Count");
