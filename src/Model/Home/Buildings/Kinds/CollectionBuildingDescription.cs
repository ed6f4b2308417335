using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A site to which the player brings materials.</summary>
[TypeKey<BuildingDescription>("collection", "reward_building_collection")]
public class CollectionBuildingDescription(string id, RawNode node, References references)
    : BuildingDescription(id, node, references);
