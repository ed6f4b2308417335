using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>How many of a building a nexus level allows.</summary>
public sealed class NexusTreeBuildingDescription(RawNode node)
{
    public string BuildingId { get; } = node.GetId<BuildingDescription>("id");

    public int Limit { get; } = node.GetInt("limit");
}
