using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>How hot the device is. A desktop computer doesn't tell.</summary>
[TypeKey<BenchmarkMetric>("thermal_state")]
public sealed class ThermalStateBenchmarkMetric(BenchmarkMetricDescription description) : BenchmarkMetric(description)
{
    public override float Value => 0;
}
