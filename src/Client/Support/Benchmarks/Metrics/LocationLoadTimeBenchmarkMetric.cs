using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>How long the last location took to load, or takes so far.</summary>
[TypeKey<BenchmarkMetric>("location_load_time")]
public sealed class LocationLoadTimeBenchmarkMetric(BenchmarkMetricDescription description) : SceneSwitchTimeBenchmarkMetric(description)
{
    protected override bool Measures(bool isGlobalMap) => !isGlobalMap;
}
