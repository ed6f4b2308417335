/*
 * Wraps a list of rewards that starts empty.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderRewardsData
{
    [JsonName("rewards")] public List<LadderRewardData> Rewards = [];
}
