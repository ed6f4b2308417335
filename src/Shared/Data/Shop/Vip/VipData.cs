/*
 * Joins timed and subscribed VIP; either part may be null.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class VipData
{
    [JsonName("time")] public VipTimeData? Time;
    [JsonName("subscription")] public VipSubscriptionData? Subscription;
}
