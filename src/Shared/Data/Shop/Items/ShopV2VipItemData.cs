/*
 * Gives time in one VIP; read VipTime together with VipId, which decides the unit.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("vip")]
public sealed class ShopV2VipItemData : ShopV2ItemData
{
    [JsonName("vip_id")] public string? VipId;

    /// <summary>In the VIP's own unit.</summary>
    [JsonName("vip_time")] public int VipTime;
}
