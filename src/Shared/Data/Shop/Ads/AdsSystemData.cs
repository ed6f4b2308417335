/*
 * Nests the show count and time of the hunger and thirst placement beside a one-way report flag.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class AdsSystemData
{
    [JsonName("hunger_thirst")] public AdPlacementData HungerThirstData = new();
    [JsonName("is_rewarded_ad_revenue_info_sent")] public bool IsRewardedAdRevenueInfoSent;
}
