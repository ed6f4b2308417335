using System.Diagnostics;
using Murvel.Client.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

public static class BenchmarkMetricFactory
{
    private const float Mebibyte = 1 << 20;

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

    /// <exception cref="InvalidDataException">There is no such metric.</exception>
    public static BenchmarkMetric Create(BenchmarkMetricDescription description, GameManager game) => description switch
    {
        FpsCountBenchmarkMetricDescription count => new FpsCountBenchmarkMetric(count, inPercent: count.Type == "fps_percent"),
        LagsCountBenchmarkMetricDescription lags => new LagsCountBenchmarkMetric(lags),
        LogsCountBenchmarkMetricDescription logs => new LogsCountBenchmarkMetric(logs),
        ProfilerRecorderBenchmarkMetricDescription recorder => new ProfilerRecorderBenchmarkMetric(
            recorder,
            ProfilerCounters.Find(recorder.ProfilerCategory, recorder.ProfilerStat, game.Stage.Rendering),
            capacity: recorder.ProfilerCategory == "render" ? 5 : 1),
        StepTimeBenchmarkMetricDescription step => new StepTimeBenchmarkMetric(step),
        SumBenchmarkMetricDescription sum => new SumBenchmarkMetric(sum),
        _ => CreatePlain(description, game),
    };

    private static BenchmarkMetric CreatePlain(BenchmarkMetricDescription description, GameManager game) => description.Type switch
    {
        "fps" => new FpsBenchmarkMetric(description),
        "fps_average" => new FpsAverageBenchmarkMetric(description),
        "time" => new TimeBenchmarkMetric(description, game.Stage.Time),
        "game_load_time" => new GameLoadTimeBenchmarkMetric(description, game.Stage.Time),
        "location_load_time" => new SceneLoadTimeBenchmarkMetric(description, ofGlobalMap: false),
        "global_map_load_time" => new SceneLoadTimeBenchmarkMetric(description, ofGlobalMap: true),
        "dialog_show_time" => new DialogShowTimeBenchmarkMetric(description),
        "gc_collections" => new GcCollectionsBenchmarkMetric(description),
        _ => new ReadingBenchmarkMetric(description, FindReading(description.Type, game)),
    };

    private static Func<float> FindReading(string type, GameManager game) => type switch
    {
        "mono_used" => static () => GC.GetTotalMemory(forceFullCollection: false) / Mebibyte,
        "mono_heap" => static () => GC.GetGCMemoryInfo().TotalCommittedBytes / Mebibyte,
        "total_used" => static () => Environment.WorkingSet / Mebibyte,
        "total_reserved" => static () => Process.GetCurrentProcess().PrivateMemorySize64 / Mebibyte,
        "thermal_state" => static () => 0, // A desktop computer reports none.
        "location_character_count" => () => game.World?.GlobalMap.Current?.Characters.GetCount() ?? 0,
        "behaviour_reusable_tree_loaded" => () => game.BehaviorDesignerManager.CollectStats().TotalLoaded,
        "behaviour_reusable_tree_pool" => () => game.BehaviorDesignerManager.CollectStats().PooledCount,
        "behaviour_reusable_tree_loading_queue" => () => game.BehaviorDesignerManager.CollectStats().LoadingQueue,
        _ => throw new InvalidDataException($"Unknown benchmark metric type: {type}"),
    };
}
