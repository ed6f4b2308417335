/*
 * Gives a number of levels in one battlepass variant. Unlike the premium item, it carries a count,
 * not a level range.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("battlepass_buy_levels")]
public sealed class ShopV2BattlepassBuyLevelsData : ShopV2ItemData
{
    [JsonName("battlepass_id")] public string? BattlepassId;
    [JsonName("battlepass_levels")] public int BattlepassLevels;
    [JsonName("battlepass_variant_id")] public string? BattlepassVariantId;
}
