/*
 * Names the battle-pass line and tier of a premium gift, with the gift's time.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class BattlepassPremiumGiftData
{
    [JsonName("line_id")] public string? LineId;
    [JsonName("tier")] public int Tier;
    [JsonName("gift_ts")] public double GiftTs;
}
