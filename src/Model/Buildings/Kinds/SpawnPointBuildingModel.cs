namespace Murvel.Model.Buildings.Kinds;

/// <summary>A bed, at which the player wakes up.</summary>
[TypeKey<BuildingModel>("spawn_point")]
public sealed class SpawnPointBuildingModel(SpawnPointBuildingDescription description, string instanceId, BuildingData data, World world)
    : BuildingModel(description, instanceId, data, world)
{
    public new SpawnPointBuildingDescription Description { get; } = description;
}
