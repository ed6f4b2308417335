using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>What all locations share.</summary>
public sealed class LocationCommonDescription(RawNode node)
{
    /// <summary>The values that each const property can have.</summary>
    public IReadOnlyDictionary<string, List<string>> ConstPropertyVariants { get; } = ReadVariants(node.TryGetNode("const_properties"));

    /// <summary>Seconds after which the passes of all locations are forgotten.</summary>
    public int DifficultiesRefreshPeriod { get; } = node.GetInt("difficulties_refresh_period");

    public int DifficultiesRefreshPeriodOffset { get; } = node.GetInt("difficulties_refresh_period_offset");

    public static bool IsLocationHistoryNode(RawNode entry) => entry.ContainsKey("versions");

    private static Dictionary<string, List<string>> ReadVariants(RawNode properties) =>
        properties.Keys.ToDictionary(name => name, name => properties.GetNode(name).ReadLater().Keys.ToList());
}
