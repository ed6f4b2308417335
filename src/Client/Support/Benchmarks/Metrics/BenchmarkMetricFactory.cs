/*
 * Turns a metric's JSON node into a description and, in a second step, that description into a
 * metric. The first step happens while the files are read and needs no game; the second is taken
 * by BenchmarkingMetrics.Init, which has one.
 */
using Murvel.Client.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

public static class BenchmarkMetricFactory
{
    /// <summary>With which a scenario says what it records.</summary>
    public static IReadOnlyList<string> MetricTags { get; } =
        ["graphics", "memory", "load_time", "game_load_time", "step_time", "dialog", "benchmark", "characters", "behaviours"];

    /// <summary>
    /// Only types whose descriptions read further fields need a case here. Any other type, even a
    /// misspelt one, gets the plain description and is refused only when its metric is built.
    /// </summary>
    public static BenchmarkMetricDescription Create(string id, RawNode node) => node.GetString("type") switch
    {
        "fps_count" or "fps_percent" => new FpsCountBenchmarkMetricDescription(id, node),
        "lags_count" => new LagsCountBenchmarkMetricDescription(id, node),
        "logs_count" => new LogsCountBenchmarkMetricDescription(id, node),
        "profiler_recorder" => new ProfilerRecorderBenchmarkMetricDescription(id, node),
        "step_time" => new StepTimeBenchmarkMetricDescription(id, node),
        "sum" => new SumBenchmarkMetricDescription(id, node),
        _ => new BenchmarkMetricDescription(id, node),
    };

    /// <exception cref="InvalidDataException">There is no such metric, or its description doesn't say what to measure.</exception>
    public static BenchmarkMetric Create(BenchmarkMetricDescription description, GameManager game) =>
        FactoryManager.Factory.ContainsKey<BenchmarkMetric>(description.Type)
            ? FactoryManager.Build<BenchmarkMetric>(description.Type, description, game)
            : throw new InvalidDataException($"Unknown benchmark metric type: {description.Type}");
}
