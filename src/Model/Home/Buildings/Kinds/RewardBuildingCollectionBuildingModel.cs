using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>The site of a building that will give rewards.</summary>
[TypeKey<BuildingModel>("reward_building_collection")]
public sealed class RewardBuildingCollectionBuildingModel(
    CollectionBuildingDescription description, string instanceId, BuildingData data, World world)
    : CollectionBuildingModel(description, instanceId, data, world);
