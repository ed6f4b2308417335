/*
 * Groups gifts that arrive together with a result and flags that mark them as an offerwall, ad or
 * VIP reward. GiftsBatch carries a list of these.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class GiftsListData
{
    [JsonName("result")] public string? Result;

    /// <summary>Sent back once the compensation is used.</summary>
    [JsonName("compensation_id")] public string? CompensationId;

    [JsonName("gifts")] public List<GiftData> Gifts = [];
    [JsonName("offerwall_reward")] public bool OfferwallReward;
    [JsonName("ad_reward")] public bool AdReward;
    [JsonName("vip_reward")] public bool VipReward;
}
