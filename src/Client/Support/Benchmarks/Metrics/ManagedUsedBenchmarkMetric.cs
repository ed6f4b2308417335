using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Megabytes of the runtime's heap that objects take.</summary>
[TypeKey<BenchmarkMetric>("mono_used")]
public sealed class ManagedUsedBenchmarkMetric(BenchmarkMetricDescription description) : BenchmarkMetric(description)
{
    public override float Value => GC.GetTotalMemory(forceFullCollection: false) / Mebibyte;
}
