/*
 * The subscription part of VipData, inactive with no stashed time when fresh.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class VipSubscriptionData
{
    [JsonName("active")] public bool Active;

    /// <summary>Seconds.</summary>
    [JsonName("stash_time")] public double StashTime;
}
