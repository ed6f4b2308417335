/*
 * Points at a building by instance id, which is null until set.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("building_collection")]
public sealed class ShopV2BuildingCollectionItemData : ShopV2ItemData
{
    [JsonName("building_instance_id")] public string? BuildingInstanceId;
}
