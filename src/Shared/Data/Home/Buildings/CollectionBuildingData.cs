/*
 * Registers a building record for collection and reward_building_collection that adds nothing to
 * BuildingData.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("collection", "collection", "reward_building_collection")]
public sealed class CollectionBuildingData : BuildingData;
