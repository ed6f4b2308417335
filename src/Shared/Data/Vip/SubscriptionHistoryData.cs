/*
 * Holds subscription states under the Vip namespace, whose same-named parent type is distinct.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Vip;

public sealed class SubscriptionHistoryData
{
    [JsonName("states")] public List<SubscriptionHistoryStateData> States = [];
}
