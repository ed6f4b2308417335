using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class DailyRewardsData
{
    [JsonName("last_reward_timestamp")] public double LastRewardTs;
    [JsonName("last_reward_day")] public int LastRewardDay;
    [JsonName("cycle_start_timestamp")] public double CycleStartTs;

    /// <summary>An older reward table that the progress follows; 0 is the current one.</summary>
    [JsonName("version")] public int Version;

    [JsonName("cycles_count")] public int CyclesCount;
    [JsonName("last_local_offset_update_ts")] public double LastLocalOffsetUpdateTs;

    /// <summary>Seconds between the device's clock and UTC.</summary>
    [JsonName("local_offset")] public double LocalOffset;

    [JsonName("last_active_daily_rewards_id")] public string? LastActiveDailyRewardsId;
}
