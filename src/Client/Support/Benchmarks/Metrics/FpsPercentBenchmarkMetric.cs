/*
 * Scales the inherited value to a percentage of the completed readings: 3 out of 4 give 75, and
 * before the first reading it is 0, not a division by zero.
 */
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>The same for a hundred seconds.</summary>
[TypeKey<BenchmarkMetric>("fps_percent")]
public sealed class FpsPercentBenchmarkMetric(FpsCountBenchmarkMetricDescription description) : FpsCountBenchmarkMetric(description)
{
    public override float Value => TotalMeasures < 1 ? 0 : 100 * base.Value / TotalMeasures;
}
