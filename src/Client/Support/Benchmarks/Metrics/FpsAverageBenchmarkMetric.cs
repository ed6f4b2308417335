/*
 * Averages the frame rate by adding one reading of the "fps" metric at each per-second update and
 * dividing by the number of updates.
 */
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

[TypeKey<BenchmarkMetric>("fps_average")]
public sealed class FpsAverageBenchmarkMetric(BenchmarkMetricDescription description) : PerSecondBenchmarkMetric(description), IFpsReader
{
    private double _fpsSum;
    private FpsBenchmarkMetric? _fpsMetric;

    /// <summary>
    /// Gives 0 before the first reading, which also avoids a division by zero.
    /// </summary>
    public override float Value => TotalMeasures < 1 ? 0 : (float)(_fpsSum / TotalMeasures);

    public void Init(FpsBenchmarkMetric fpsMetric) => _fpsMetric = fpsMetric;

    public override void Reset()
    {
        base.Reset();
        _fpsSum = 0;
    }

    /// <summary>
    /// BenchmarkingMetrics.Init hands over the metric before any update, so it isn't null here.
    /// </summary>
    protected override void OnUpdate() => _fpsSum += _fpsMetric!.Value;
}
