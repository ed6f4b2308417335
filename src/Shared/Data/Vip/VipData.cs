/*
 * Pairs two nullable VIP parts, whose types come from the parent namespace.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Vip;

public sealed class VipData
{
    [JsonName("time")] public VipTimeData? Time;
    [JsonName("subscription")] public VipSubscriptionData? Subscription;
}
