/*
 * Root of the subscription records, giving each store product a history of its own.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class SubscriptionsData
{
    /// <summary>By store product id.</summary>
    [JsonName("subscriptions")] public Dictionary<string, SubscriptionHistoryData> Subscriptions = [];
}
