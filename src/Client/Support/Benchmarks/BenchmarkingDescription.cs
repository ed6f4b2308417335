using Murvel.Model.Core;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>The scenarios and metrics that can be run, as files of a folder describe them.</summary>
public sealed class BenchmarkingDescription
{
    private readonly string _folder;
    private readonly Log _log;

    public BenchmarkingDescription(string folder, Log log)
    {
        (_folder, _log) = (folder, log);
        ReferenceBuildNumber = Load("benchmark_system").GetInt("reference_build_number");
        StarterDescription = new BenchmarkStarterDescription(Load("benchmark_starter", isOptional: true));
        var metrics = Load("benchmark_metrics");
        foreach (var id in metrics.Keys)
            Metrics[id] = BenchmarkMetricFactory.Create(id, metrics.GetNode(id));
        var scenarios = Load("benchmark_scenarios");
        foreach (var id in scenarios.Keys)
            Scenarios[id] = BenchmarkScenarioFactory.Create(id, scenarios.GetNode(id).GetString("type"), scenarios.GetNode(id));
        var benchmarks = Load("benchmarks");
        foreach (var id in benchmarks.Keys)
            Benchmarks[id] = new BenchmarkDescription(id, benchmarks.GetNode(id));
    }

    /// <summary>The build that the results are compared with.</summary>
    public int ReferenceBuildNumber { get; }

    /// <summary>The scenario that runs by itself when the command names none.</summary>
    public BenchmarkStarterDescription StarterDescription { get; }

    public Descriptions<BenchmarkMetricDescription> Metrics { get; } = [];

    public Descriptions<BenchmarkScenarioDescription> Scenarios { get; } = [];

    /// <summary>Groups of scenarios that are run together.</summary>
    public Descriptions<BenchmarkDescription> Benchmarks { get; } = [];

    private RawNode Load(string name, bool isOptional = false)
    {
        var path = Path.Combine(_folder, name + ".json");
        if (File.Exists(path))
            return JSONUtil.ReadJsonFileUnwrap(path);

        if (!isOptional)
            _log.Error($"File not found: {path}");
        return [];
    }
}
