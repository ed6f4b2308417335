using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>A house for workers. Who lives in it is kept by the pet workers.</summary>
[TypeKey<BuildingModel>("murvel_house")]
public sealed class MurvelHouseBuildingModel(MurvelHouseBuildingDescription description, string instanceId, BuildingData data, World world)
    : BuildingModel(description, instanceId, data, world)
{
    public new MurvelHouseBuildingDescription Description { get; } = description;
}
