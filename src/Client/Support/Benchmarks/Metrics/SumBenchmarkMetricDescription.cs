/*
 * Lists the ids of the metrics to add up, which must match theirs exactly.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

public sealed class SumBenchmarkMetricDescription(string id, RawNode node) : BenchmarkMetricDescription(id, node)
{
    public IReadOnlyList<string> MetricIds { get; } = node.GetStringList("metric_ids");
}
