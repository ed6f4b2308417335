using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>The scaffold between two tiers. Its record keeps that of the tier before.</summary>
[TypeKey<BuildingModel>("construction")]
public sealed class ConstructionBuildingModel(
    ConstructionBuildingDescription description, string instanceId, BuildingData data, World world)
    : BuildingModel(description, instanceId, data, world)
{
    public new ConstructionBuildingDescription Description { get; } = description;
}
