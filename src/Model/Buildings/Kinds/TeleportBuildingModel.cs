namespace Murvel.Model.Buildings.Kinds;

/// <summary>A building to which the player can travel from afar.</summary>
[TypeKey<BuildingModel>("teleport")]
public sealed class TeleportBuildingModel(TeleportBuildingDescription description, string instanceId, BuildingData data, World world)
    : BuildingModel(description, instanceId, data, world)
{
    public new TeleportBuildingDescription Description { get; } = description;
}
