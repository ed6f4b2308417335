/*
 * Counts frames until their durations add up to at least a second, then publishes the rate and
 * starts a new span. Other metrics read that value through IFpsReader.
 */
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Frames a second, over the last whole second.</summary>
[TypeKey<BenchmarkMetric>("fps")]
public sealed class FpsBenchmarkMetric(BenchmarkMetricDescription description) : PerFrameBenchmarkMetric(description)
{
    private int _totalTicks;
    private float _totalTime;
    private float _lastValue;
    private double _sum;
    private int _count;

    public override float Value => _lastValue;

    /// <summary>
    /// The mean of the finished spans, each with equal weight; 0 until one is finished.
    /// </summary>
    public override float GetAverage() => _count == 0 ? 0 : (float)(_sum / _count);

    public override void Reset() => (_totalTicks, _totalTime, _lastValue, _sum, _count) = (0, 0, 0, 0, 0);

    protected override void OnUpdate(float deltaTime)
    {
        _totalTicks++;
        _totalTime += deltaTime;
        if (_totalTime < 1)
            return;

        // Divides by the time that really passed: four frames of 0.3 s make 4 / 1.2, about 3.3,
        // not 4.
        _lastValue = _totalTicks / _totalTime;
        _sum += _lastValue;
        _count++;
        (_totalTicks, _totalTime) = (0, 0);
    }
}
