/*
 * Keeps one reward key with the lowest and highest place of its band.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class HistoryLadderRewardDiscoveryConfigData
{
    [JsonName("reward_key")] public string? RewardKey;
    [JsonName("min_place")] public int MinPlace;
    [JsonName("max_place")] public int MaxPlace;
}
