/*
 * Progress of one shop slot; a fresh record has no last pack.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ShopV2SlotData
{
    [JsonName("sold_amount")] public int SoldAmount;
    [JsonName("last_shown_pack_id")] public string? LastShownPackId;
}
