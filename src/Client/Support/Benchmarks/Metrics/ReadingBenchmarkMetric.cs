namespace Murvel.Client.Support;

/// <summary>Something that the game knows at any moment.</summary>
public sealed class ReadingBenchmarkMetric(BenchmarkMetricDescription description, Func<float> read) : BenchmarkMetric(description)
{
    public override float Value => read();
}
