/*
 * Holds what metrics share: a description, a current value, an average and a reset. Metrics that
 * only read the game's state can leave the last two alone.
 */
using Murvel.Client.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

[TypeFamily(typeof(BenchmarkMetricDescription), typeof(GameManager))]
public abstract class BenchmarkMetric(BenchmarkMetricDescription description)
{
    protected const float Mebibyte = 1 << 20;

    public BenchmarkMetricDescription Description { get; } = description;

    public abstract float Value { get; }

    /// <summary>Since the last reset; for most metrics the current value.</summary>
    public virtual float GetAverage() => Value;

    /// <summary>
    /// Does nothing by default; a metric that accumulates must override it.
    /// </summary>
    public virtual void Reset()
    {
    }
}
