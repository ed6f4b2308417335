/*
 * Checks the four files of benchmark descriptions in a folder and gathers the mistakes in one
 * list. The constructor does all the work, and Check returns its list. Read comes first for each
 * file and notes where things stand in _origins, from which Expect and Report later take the place
 * of a mistake. Only if all files could be read are metrics, scenarios and benchmarks compared
 * with each other and with the classes of the code.
 */
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Platform.Stages;
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;
using Murvel.Tools.Browsing;

namespace Murvel.Tools.Checks;

/// <summary>Reads the files that describe benchmarks, and tells every mistake with its place.</summary>
public sealed class BenchmarkCheck
{
    private readonly Origins _origins = new();
    private readonly List<ContentProblem> _problems = [];
    private readonly string _folder;
    private readonly RawNode _metrics;

    private BenchmarkCheck(string folder)
    {
        _folder = folder;
        _metrics = Read("benchmark_metrics");
        var (scenarios, benchmarks) = (Read("benchmark_scenarios"), Read("benchmarks"));
        // Read only for the problems that this adds; its entries needn't be objects.
        Read("benchmark_system");
        // The casts to RawNode in the checks below rest on this: Read has reported each entry that
        // isn't an object, so none is left when the constructor goes on.
        if (_problems.Count > 0)
            return;

        CheckMetrics();
        CheckScenarios(scenarios);
        foreach (var benchmark in benchmarks.GetNodes())
        {
            Expect(benchmark, "scenarios", scenarios.Keys, "scenario");
            Expect(benchmark, "quality", Enum.GetNames<QualityType>().Select(static level => level.ToLowerInvariant()), "quality");
        }
    }

    public static IReadOnlyList<ContentProblem> Check(string folder) => new BenchmarkCheck(folder)._problems;

    private void CheckMetrics()
    {
        var rendering = new Stage().Rendering;
        var hasFps = _metrics.GetNodes().Any(static metric => metric.GetString("type") == "fps");
        foreach (var (id, value) in _metrics)
        {
            var metric = (RawNode)value!;
            Expect(metric, "type", FactoryManager.Factory.VariantsOf(typeof(BenchmarkMetric)).Keys, "type of metrics");
            Expect(metric, "metric_ids", _metrics.Keys, "metric");
            // The metric is made as the game would make it, and then thrown away: what the factory
            // or the search for the counter throws becomes a problem of this entry.
            Try(metric, () =>
            {
                if (BenchmarkMetricFactory.Create(id, metric) is ProfilerRecorderBenchmarkMetricDescription counted)
                    ProfilerCounters.Find(counted.ProfilerCategory, counted.ProfilerStat, rendering);
            });
            // An unknown type gives null here, which isn't true, so only Expect reports it.
            if (!hasFps && FactoryManager.Factory.VariantsOf(typeof(BenchmarkMetric)).GetValueOrDefault(metric.GetString("type"))?.IsAssignableTo(typeof(IFpsReader)) == true)
                Report(metric, "type", $"'{id}' judges the frame rate, so another metric must have the type \"fps\"");
            if (Contains(metric, id, []))
                Report(metric, "metric_ids", $"the sum '{id}' contains itself");
        }
    }

    private void CheckScenarios(RawNode scenarios)
    {
        var tags = _metrics.GetNodes().SelectMany(static metric => metric.GetStringList("tags")).ToHashSet();
        foreach (var (id, value) in scenarios)
        {
            var scenario = (RawNode)value!;
            Expect(scenario, "type", FactoryManager.Factory.VariantsOf(typeof(BenchmarkScenario)).Keys, "type of scenarios");
            Try(scenario, () => BenchmarkScenarioFactory.Create(id, scenario.GetString("type"), scenario));
            Expect(scenario.TryGetNode("recorder"), "metrics_tags", tags, "metric with the tag");
        }
    }

    /// <summary>
    /// Follows the parts of a sum down to see whether they lead back to it. If a sums b and b sums
    /// a, the search from a goes to b, finds a there and gives true. The set of parts already seen
    /// ends loops that don't pass through id, such as b and c summing each other below a. Unknown
    /// parts lead nowhere; Expect reports them.
    /// </summary>
    private bool Contains(RawNode sum, string id, HashSet<string> seen) => sum.GetStringList("metric_ids")
        .Any(part => part == id || (seen.Add(part) && _metrics.GetValueOrDefault(part) is RawNode node && Contains(node, id, seen)));

    /// <summary>Each entry of a file is an object.</summary>
    private RawNode Read(string name)
    {
        var path = Path.Combine(_folder, name + ".json");
        var file = Path.GetRelativePath(LocalPath.ProjectRootPath, path).Replace('\\', '/');
        if (!File.Exists(path))
        {
            _problems.Add(new ContentProblem(new Place(file), "the file is missing"));
            // An empty node lets the other files still be read, so one run tells the problems of
            // all four.
            return [];
        }

        if (SourceReader.Read(new SourceFile(file, File.ReadAllText(path)), _origins, _problems) is not { } root)
            return [];
        foreach (var key in root.Keys.Where(key => name != "benchmark_system" && root[key] is not RawNode))
            Report(root, key, $"'{key}' must be an object");
        return root;
    }

    /// <summary>A text, or each text of a list, must be a known one.</summary>
    private void Expect(RawNode node, string key, IEnumerable<string> known, string what)
    {
        var names = known.ToList();
        // A single value becomes a list of one. A missing key becomes a list with null, which
        // isn't a string and so passes.
        foreach (var text in node.GetValueOrDefault(key) is RawList list ? list : [node.GetValueOrDefault(key)])
        {
            // The place of the text itself comes first, as it points to the entry within a list;
            // that of the key is the fallback.
            if (text is string name && !names.Contains(name))
                _problems.Add(new ContentProblem((_origins.Of(name) ?? _origins.Of(node, key))!.Value.Place, $"no {what} '{name}'{Spelling.Suggest(name, names)}"));
        }
    }

    private void Try(RawNode node, Action read)
    {
        try
        {
            // Only the kinds of exceptions named below become problems; any other ends the whole
            // check.
            read();
        }
        catch (Exception error) when (error is InvalidDataException or InvalidCastException or FormatException or OverflowException)
        {
            Report(node, "", error.Message);
        }
    }

    private void Report(RawNode node, string key, string message) =>
        _problems.Add(new ContentProblem(_origins.Of(node, key)!.Value.Place, message));
}
