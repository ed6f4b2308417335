/*
 * Saves a reward building, adding the timestamp of its reward timer to BuildingData.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("reward_building")]
public sealed class RewardBuildingBuildingData : BuildingData
{
    [JsonName("reward_timer_ts")] public double RewardTimerTs;
}
