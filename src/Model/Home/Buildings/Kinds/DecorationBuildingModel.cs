using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>A building that is only there to be seen.</summary>
[TypeKey<BuildingModel>("decoration")]
public class DecorationBuildingModel(DecorationBuildingDescription description, string instanceId, BuildingData data, World world)
    : BuildingModel(description, instanceId, data, world)
{
    public new DecorationBuildingDescription Description { get; } = description;
}
