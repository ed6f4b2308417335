using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

public sealed class LagsCountBenchmarkMetricDescription(string id, RawNode node) : BenchmarkMetricDescription(id, node)
{
    /// <summary>Seconds that a frame has to take.</summary>
    public double MinLagTime { get; } = node.GetInt("min_lag_ms") / 1000f;
}
