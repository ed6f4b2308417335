using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>Goes over a location's ground, square by square.</summary>
[TypeKey<BenchmarkScenarioDescription>("location_chunks")]
public sealed class LocationChunksBenchmarkScenarioDescription(string id, RawNode node) : LocationsBenchmarkScenarioDescription(id, node)
{
    /// <summary>Only the ground is drawn, and nothing that stands on it.</summary>
    public bool EmptyLocation { get; } = node.GetBool("empty_location");

    public override RawNode ToJson()
    {
        var json = base.ToJson();
        json["empty_location"] = EmptyLocation;
        return json;
    }
}
