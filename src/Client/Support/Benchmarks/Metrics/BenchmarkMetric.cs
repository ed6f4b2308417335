namespace Murvel.Client.Support;

public abstract class BenchmarkMetric(BenchmarkMetricDescription description)
{
    public BenchmarkMetricDescription Description { get; } = description;

    public abstract float Value { get; }

    /// <summary>Since the last reset; for most metrics the current value.</summary>
    public virtual float GetAverage() => Value;

    public virtual void Reset()
    {
    }
}
