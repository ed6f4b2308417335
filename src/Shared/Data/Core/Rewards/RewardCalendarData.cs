/*
 * Saves one reward calendar: whether it is unlocked, when it started and how far claiming has got.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class RewardCalendarData
{
    [JsonName("unlocked")] public bool Unlocked;
    [JsonName("last_claimed_day")] public int LastClaimedDay;
    [JsonName("last_claimed_ts")] public double LastClaimedTs;
    [JsonName("calendar_start_ts")] public double CalendarStartTs;
    /// <summary>
    /// Lists single days, so it can hold gaps that one last claimed day could not express.
    /// </summary>
    [JsonName("vip_claimed_days")] public List<int> VipClaimedDays = [];
}
