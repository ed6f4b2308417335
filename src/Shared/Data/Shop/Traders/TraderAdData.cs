using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class TraderAdData
{
    [JsonName("showed_ads_count")] public int ShowedAdsCount;

    /// <summary>From then on the count starts over.</summary>
    [JsonName("refresh_ts")] public double RefreshTs;
}
