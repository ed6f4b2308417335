/*
 * Names a piece of furniture together with the building instance, cell and rotation index it goes
 * to, so the record carries its own placement.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("building_furniture")]
public sealed class ShopV2BuildingFurnitureItemData : ShopV2ItemData
{
    [JsonName("furniture_id")] public string? FurnitureId;
    [JsonName("building_instance_id")] public string? BuildingInstanceId;
    [JsonName("rotation_index")] public int RotationIndex;
    [JsonName("x")] public int X;
    [JsonName("y")] public int Y;
}
