/*
 * Holds one subscription's states as a list, empty in a fresh record.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class SubscriptionHistoryData
{
    [JsonName("states")] public List<SubscriptionHistoryStateData> States = [];
}
