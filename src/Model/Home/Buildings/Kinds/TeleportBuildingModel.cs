using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>A building to which the player can travel from afar.</summary>
[TypeKey<BuildingModel>("teleport")]
public sealed class TeleportBuildingModel(TeleportBuildingDescription description, string instanceId, BuildingData data, World world)
    : BuildingModel(description, instanceId, data, world)
{
    public new TeleportBuildingDescription Description { get; } = description;
}
