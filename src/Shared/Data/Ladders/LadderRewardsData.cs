/*
 * Wraps a list of ladder rewards, which is empty in a new record.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Ladders;

public sealed class LadderRewardsData
{
    [JsonName("rewards")] public List<LadderRewardData> Rewards = [];
}
