/*
 * Remembers one pack id, null until a pack is recorded; a newer one replaces it.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ShopV2AbandonedCartData
{
    [JsonName("last_sold_pack_id")] public string? LastSoldPackId;
}
