using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

public sealed class BenchmarkRecorderDescription(string id, RawNode node) : TypedDescription(id, node)
{
    /// <summary>The metrics with one of these tags are recorded.</summary>
    public IReadOnlyList<string> MetricsTags { get; } = node.GetStringList("metrics_tags");

    public RawNode ToJson() => new() { ["metrics_tags"] = new RawList(MetricsTags) };
}
