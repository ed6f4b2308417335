using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>Counts the seconds by two limits of the frame rate, each on its own; one that is 0 doesn't count.</summary>
public sealed class FpsCountBenchmarkMetricDescription(string id, RawNode node) : BenchmarkMetricDescription(id, node)
{
    public int MinFps { get; } = node.GetInt("min_fps");

    /// <summary>This rate no longer counts.</summary>
    public int MaxFps { get; } = node.GetInt("max_fps");
}
