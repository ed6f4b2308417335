/*
 * Measures from the clock's value at the last reset: from 10 to 12.5 seconds gives 2500. Before a
 * reset the start is the clock's zero.
 */
using Murvel.Client.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Milliseconds since the last reset.</summary>
[TypeKey<BenchmarkMetric>("time")]
public sealed class TimeBenchmarkMetric(BenchmarkMetricDescription description, GameManager game) : BenchmarkMetric(description)
{
    private double _start;

    public override float Value => (float)((game.Stage.Time.RealNow - _start) * 1000);

    public override void Reset() => _start = game.Stage.Time.RealNow;
}
