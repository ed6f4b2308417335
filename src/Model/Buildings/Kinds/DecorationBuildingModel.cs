namespace Murvel.Model.Buildings.Kinds;

/// <summary>A building that is only there to be seen.</summary>
[TypeKey<BuildingModel>("decoration")]
public class DecorationBuildingModel(DecorationBuildingDescription description, string instanceId, BuildingData data, World world)
    : BuildingModel(description, instanceId, data, world)
{
    public new DecorationBuildingDescription Description { get; } = description;
}
