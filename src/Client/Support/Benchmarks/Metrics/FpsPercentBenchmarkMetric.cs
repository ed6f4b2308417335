using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>How many seconds in a hundred had a frame rate between the limits.</summary>
[TypeKey<BenchmarkMetric>("fps_percent")]
public sealed class FpsPercentBenchmarkMetric(FpsCountBenchmarkMetricDescription description) : FpsCountBenchmarkMetric(description)
{
    public override float Value => TotalMeasures < 1 ? 0 : 100 * base.Value / TotalMeasures;
}
