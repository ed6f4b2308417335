/*
 * Adds up the current values of other metrics, chosen by id; before `Init` there are none and the
 * sum is 0.
 */
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

[TypeKey<BenchmarkMetric>("sum")]
public sealed class SumBenchmarkMetric(SumBenchmarkMetricDescription description) : BenchmarkMetric(description)
{
    private List<BenchmarkMetric> _metrics = [];

    public override float Value => (float)_metrics.Sum(static metric => (double)metric.Value);

    /// <exception cref="InvalidDataException">It would contain itself.</exception>
    public void Init(List<BenchmarkMetric> metrics)
    {
        _metrics = metrics.FindAll(metric => description.MetricIds.Contains(metric.Description.Id));
        if (Contains(this))
            throw new InvalidDataException($"The benchmark metric {description.Id} is a sum that contains itself");
    }

    /// <summary>
    /// Searches nested sums too. It sees only parts already initialized, so when A and B contain
    /// each other, the `Init` that closes the circle is the one that throws.
    /// </summary>
    private bool Contains(SumBenchmarkMetric other) =>
        _metrics.OfType<SumBenchmarkMetric>().Any(part => part == other || part.Contains(other));
}
