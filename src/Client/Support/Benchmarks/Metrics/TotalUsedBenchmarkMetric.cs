using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Megabytes of the computer's memory that the game takes.</summary>
[TypeKey<BenchmarkMetric>("total_used")]
public sealed class TotalUsedBenchmarkMetric(BenchmarkMetricDescription description) : BenchmarkMetric(description)
{
    public override float Value => Environment.WorkingSet / Mebibyte;
}
