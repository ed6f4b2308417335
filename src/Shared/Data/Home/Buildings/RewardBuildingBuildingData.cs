using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class RewardBuildingBuildingData : BuildingData
{
    [JsonName("reward_timer_ts")] public double RewardTimerTs;
}
