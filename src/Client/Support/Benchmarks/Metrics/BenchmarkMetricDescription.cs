using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>What a benchmark measures.</summary>
public class BenchmarkMetricDescription(string id, RawNode node) : TypedDescription(id, node)
{
    /// <summary>Its name in log lines.</summary>
    public string ViewId { get; } = node.GetString("view_id", id);

    /// <summary>A scenario records the metrics that carry one of its own tags.</summary>
    public IReadOnlyList<string> Tags { get; } = node.GetStringList("tags");
}
