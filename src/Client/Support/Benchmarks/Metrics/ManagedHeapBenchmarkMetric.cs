/*
 * Reports the committed bytes that the last garbage collection recorded, so the value stays the
 * same between collections.
 */
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Megabytes that the runtime's heap holds.</summary>
[TypeKey<BenchmarkMetric>("mono_heap")]
public sealed class ManagedHeapBenchmarkMetric(BenchmarkMetricDescription description) : BenchmarkMetric(description)
{
    public override float Value => GC.GetGCMemoryInfo().TotalCommittedBytes / Mebibyte;
}
