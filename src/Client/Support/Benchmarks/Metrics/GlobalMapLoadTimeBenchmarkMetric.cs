using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>How long the world map took to load, or takes so far.</summary>
[TypeKey<BenchmarkMetric>("global_map_load_time")]
public sealed class GlobalMapLoadTimeBenchmarkMetric(BenchmarkMetricDescription description) : SceneSwitchTimeBenchmarkMetric(description)
{
    protected override bool Measures(bool isGlobalMap) => isGlobalMap;
}
