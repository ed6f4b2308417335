/*
 * Reads the private memory of the game's own process, which needn't all be in physical memory.
 */
using System.Diagnostics;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Megabytes that the game has asked the system for.</summary>
[TypeKey<BenchmarkMetric>("total_reserved")]
public sealed class TotalReservedBenchmarkMetric(BenchmarkMetricDescription description) : BenchmarkMetric(description)
{
    public override float Value
    {
        get
        {
            // A `Process` object caches its figures, so each reading takes a new one and disposes
            // of it.
            using var process = Process.GetCurrentProcess();
            return process.PrivateMemorySize64 / Mebibyte;
        }
    }
}
