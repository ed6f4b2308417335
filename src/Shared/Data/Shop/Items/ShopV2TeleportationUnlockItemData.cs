/*
 * Names the global-map location that becomes open to teleportation; the id is null until set.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("teleportation_unlock")]
public sealed class ShopV2TeleportationUnlockItemData : ShopV2ItemData
{
    [JsonName("global_map_location_id")] public string? GlobalMapLocationId;
}
