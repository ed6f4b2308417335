/*
 * Adds the times of the last spawn and last location entry to an event group.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>
/// Same text as in the attribute on GlobalMapEventGroupData; keep the two in step.
/// </summary>
[RecordKind("regular")]
public sealed class RegularGlobalMapEventGroupData : GlobalMapEventGroupData
{
    [JsonName("last_spawn_ts")] public double LastSpawnTs;
    [JsonName("last_enter_location_ts")] public double LastEnterLocationTs;
}
