/*
 * Progress on one battle-pass task, with reward collection tracked apart from the amount.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class BattlepassTaskData
{
    [JsonName("progress_amount")] public int ProgressAmount;
    [JsonName("is_reward_collected")] public bool IsRewardCollected;
    [JsonName("custom_order")] public int CustomOrder;
}
