using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>Scenarios that are run one after another at one level of the graphics.</summary>
public sealed class BenchmarkDescription(string id, RawNode node) : Description(id)
{
    /// <summary>Their ids.</summary>
    public IReadOnlyList<string> Scenarios { get; } = node.GetStringList("scenarios");

    /// <summary>Low unless it is named.</summary>
    public QualityType QualityType { get; } =
        Enum.TryParse<QualityType>(node.GetString("quality"), ignoreCase: true, out var quality) ? quality : QualityType.Low;
}
