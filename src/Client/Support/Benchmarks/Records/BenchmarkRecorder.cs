using System.Globalization;
using Murvel.Platform.Stages;

namespace Murvel.Client.Support;

/// <summary>Takes the readings of a scenario's metrics whenever something has happened.</summary>
public sealed class BenchmarkRecorder(BenchmarkRecorderDescription description, BenchmarkingMetrics metrics, Stage stage, bool verbose)
{
    public IReadOnlyList<BenchmarkMetric> Metrics { get; } =
        metrics.Metrics.FindAll(metric => metric.Description.Tags.Any(description.MetricsTags.Contains));

    public List<BenchmarkRecord> Records { get; } = [];

    /// <summary>The level of the graphics that the next records are taken at.</summary>
    public int Quality { get; set; }

    public void Start() => Records.Clear();

    /// <summary>Its readings cover the time since the record before.</summary>
    public void Record(string log, string? log2 = null)
    {
        var record = new BenchmarkRecord(log, log2, stage.Time.FrameCount, Quality, [.. Metrics.Select(static metric => metric.GetAverage())]);
        foreach (var metric in Metrics)
            metric.Reset();
        Records.Add(record);
        if (verbose)
            stage.Log.Info(Describe(record));
    }

    private string Describe(BenchmarkRecord record)
    {
        var values = Metrics.Zip(record.Values, static (metric, value) =>
            string.Create(CultureInfo.InvariantCulture, $", {metric.Description.ViewId}: {(int)value}"));
        return $"#Benchmark# {record.Log}{(record.Log2 is null ? "" : " " + record.Log2)}{string.Concat(values)}";
    }
}
