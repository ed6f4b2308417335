using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

public sealed class ProfilerRecorderBenchmarkMetricDescription(string id, RawNode node) : BenchmarkMetricDescription(id, node)
{
    /// <summary>The name of a counter; see <see cref="ProfilerCounters"/>.</summary>
    public string ProfilerStat { get; } = node.GetString("profiler_stat");

    /// <summary>"memory" or "render".</summary>
    public string ProfilerCategory { get; } = node.GetString("profiler_category").ToLowerInvariant();

    public int Denominator { get; } = node.GetInt("denominator", 1);
}
