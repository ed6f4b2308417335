/*
 * Subtracts the collection count noted at the last reset from the current one; before a reset it
 * counts from the start of the process.
 */
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Garbage collections since the last reset.</summary>
[TypeKey<BenchmarkMetric>("gc_collections")]
public sealed class GcCollectionsBenchmarkMetric(BenchmarkMetricDescription description) : BenchmarkMetric(description)
{
    private int _initialGcCount;

    /// <summary>
    /// Generation 0 is part of every collection, so its count includes those of higher generations.
    /// </summary>
    public override float Value => GC.CollectionCount(0) - _initialGcCount;

    public override void Reset() => _initialGcCount = GC.CollectionCount(0);
}
