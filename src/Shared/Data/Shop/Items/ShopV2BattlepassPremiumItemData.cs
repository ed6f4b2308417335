using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("battlepass_premium")]
public sealed class ShopV2BattlepassPremiumItemData : ShopV2ItemData
{
    [JsonName("battlepass_id")] public string? BattlepassId;
    [JsonName("battlepass_level_reward_line_id")] public string? BattlepassLevelRewardLineId;
    [JsonName("battlepass_variant_id")] public string? BattlepassVariantId;

    /// <summary>The levels of the story tier that the premium covers; both 0 without a tier.</summary>
    [JsonName("battlepass_min_level")] public int BattlepassMinLevel;

    [JsonName("battlepass_max_level")] public int BattlepassMaxLevel;

    /// <summary>Whole seconds.</summary>
    [JsonName("applied_ts")] public int AppliedTs;
}
