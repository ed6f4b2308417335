/*
 * Checks that BenchmarkCheck finds mistakes in the descriptions of metrics, scenarios and
 * benchmarks. Each case copies the real descriptions into a new folder, sees that they pass, puts
 * a faulty text in place of one of them and looks for the expected message. The descriptions name
 * each other across files, so the whole set is copied, not just the file under test.
 */
using Murvel.Tools.Checks;
using Murvel.Tools.Playing;

namespace Murvel.Tools.Tests.Checks;

public sealed class BenchmarkCheckTests
{
    /// <summary>
    /// A case gives the file without its extension, its whole new text and a part of the message.
    /// Places count from one: in the first text the value "fsp" begins at column 18, and in the
    /// last one the second brace of "{{" is at column 9.
    /// </summary>
    [Theory]
    [InlineData("benchmark_metrics", """{ "a": { "type": "fsp" } }""", "(1,18): error: no type of metrics 'fsp'; did you mean 'fps'?")]
    [InlineData("benchmark_metrics", """{ "a": { "type": "sum", "metric_ids": ["b"] }, "b": { "type": "sum", "metric_ids": ["a"] } }""", "the sum 'a' contains itself")]
    [InlineData("benchmark_metrics", """{ "a": { "type": "profiler_recorder", "profiler_category": "render", "profiler_stat": "Cats" } }""", "Unknown profiler counter: Cats")]
    [InlineData("benchmark_metrics", """{ "a": { "type": "fps_percent" } }""", "must have the type \"fps\"")]
    [InlineData("benchmark_metrics", """{ "a": { "type": "lags_count", "min_lag_ms": "long" } }""", "long")]
    [InlineData("benchmark_scenarios", """{ "a": { "type": "load_gam" } }""", "no type of scenarios 'load_gam'; did you mean 'load_game'?")]
    [InlineData("benchmark_scenarios", """{ "a": { "type": "load_game", "recorder": { "metrics_tags": ["memroy"] } } }""", "did you mean 'memory'?")]
    [InlineData("benchmark_scenarios", """{ "a": [] }""", "'a' must be an object")]
    [InlineData("benchmarks", """{ "a": { "scenarios": ["home_joging"], "quality": "high" } }""", "did you mean 'home_jogging'?")]
    [InlineData("benchmarks", """{ "a": {{ }""", "benchmarks.json(1,9): error")]
    public void AMistakeIsToldWithItsPlace(string file, string text, string message)
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        foreach (var original in Directory.GetFiles(BenchmarkRun.DescriptionFolder))
            File.Copy(original, Path.Combine(folder, Path.GetFileName(original)));
        // The copy must pass before it is changed, or a problem found later might not come from
        // the new text.
        Assert.Empty(BenchmarkCheck.Check(folder));

        File.WriteAllText(Path.Combine(folder, file + ".json"), text);
        Assert.Contains(BenchmarkCheck.Check(folder), problem => problem.ToString().Contains(message));
    }
}
