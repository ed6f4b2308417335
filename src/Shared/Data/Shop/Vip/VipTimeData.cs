using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class VipTimeData
{
    [JsonName("end_ts")] public double EndTs;

    /// <summary>The latest end ever; never goes back.</summary>
    [JsonName("latest_end_ts")] public double LatestEndTs;

    /// <summary>Local days since then.</summary>
    [JsonName("days_without_vip")] public int DaysWithoutVip;

    [JsonName("days_without_vip_last_check_ts")] public double DaysWithoutVipLastCheckTs;
    [JsonName("was_bought_once")] public bool WasBoughtOnce;
}
