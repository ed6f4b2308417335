/*
 * Names the step that the metric shows until a scenario reports one.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

public sealed class StepTimeBenchmarkMetricDescription(string id, RawNode node) : BenchmarkMetricDescription(id, node)
{
    public string Step { get; } = node.GetString("step");
}
