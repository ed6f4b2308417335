using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>A band of places with one reward.</summary>
public sealed class LadderRewardDiscoveryConfigData
{
    [JsonName("reward_key")] public string? RewardKey;
    [JsonName("min_place")] public int MinPlace;
    [JsonName("max_place")] public int MaxPlace;
}
