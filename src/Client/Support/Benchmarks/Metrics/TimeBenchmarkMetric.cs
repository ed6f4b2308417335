using Murvel.Platform.Stages;

namespace Murvel.Client.Support;

/// <summary>Milliseconds since the last reset.</summary>
public sealed class TimeBenchmarkMetric(BenchmarkMetricDescription description, Clock clock) : BenchmarkMetric(description)
{
    private double _start;

    public override float Value => (float)((clock.RealNow - _start) * 1000);

    public override void Reset() => _start = clock.RealNow;
}
