/*
 * Counts the log messages of the one type that its description names, since the last reset.
 */
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

[TypeKey<BenchmarkMetric>("logs_count")]
public sealed class LogsCountBenchmarkMetric(LogsCountBenchmarkMetricDescription description) : BenchmarkMetric(description)
{
    private int _logsCount;

    public override float Value => _logsCount;

    public override void Reset() => _logsCount = 0;

    /// <summary>
    /// The type must match exactly: a metric for `Error` doesn't count an `Exception`.
    /// </summary>
    public void OnLogMessageReceived(LogType type)
    {
        if (type == description.LogType)
            _logsCount++;
    }
}
