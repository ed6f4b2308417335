/*
 * Binds the "merger" key to a plain building model whose Description has the merger's own type,
 * and adds no merging logic here.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>The building at which pets are merged.</summary>
[TypeKey<BuildingModel>("merger")]
public sealed class MergerBuildingModel(MergerBuildingDescription description, string instanceId, BuildingData data, World world)
    : BuildingModel(description, instanceId, data, world)
{
    public new MergerBuildingDescription Description { get; } = description;
}
