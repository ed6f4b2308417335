/*
 * Stashes fuel on its way to a clan building, addressed by the building and one of its slots.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("fuel")]
public sealed class FuelStashRequestData : StashRequestData
{
    [JsonName("building_server_instance_id")] public string? BuildingServerInstanceId;
    [JsonName("slot_id")] public string? SlotId;
}
