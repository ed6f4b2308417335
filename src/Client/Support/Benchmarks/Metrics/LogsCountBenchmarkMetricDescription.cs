/*
 * Holds the type of log line that a `LogsCountBenchmarkMetric` counts, read from "log_type".
 */
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

public sealed class LogsCountBenchmarkMetricDescription(string id, RawNode node) : BenchmarkMetricDescription(id, node)
{
    public LogType LogType { get; } = node.GetEnum<LogType>("log_type");
}
