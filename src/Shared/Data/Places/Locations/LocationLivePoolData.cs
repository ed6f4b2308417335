/*
 * Lists the ids of reserved objects for a location's live population.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LocationLivePoolData
{
    /// <summary>Objects kept for reuse.</summary>
    [JsonName("reserved_instance_ids")] public List<string> ReservedInstanceIds = [];
}
