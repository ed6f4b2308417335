/*
 * Pairs the gold granted for an assault with the most it can give; AssaultData may have none.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class GoldRewardData
{
    [JsonName("granted_gold_reward")] public int GrantedGoldReward;
    [JsonName("max_gold_reward")] public int MaxGoldReward;
}
