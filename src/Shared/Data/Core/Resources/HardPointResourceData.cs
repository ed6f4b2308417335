/*
 * Saves a resource counted in whole hard points, where its sibling records use fractional amounts.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("hardpoint_resource")]
public sealed class HardPointResourceData : ResourceData
{
    [JsonName("hard_points")] public int HardPoints;
}
