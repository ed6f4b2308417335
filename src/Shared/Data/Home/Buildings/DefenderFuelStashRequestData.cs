/*
 * Stashes fuel on its way to a clan base defender, addressed by building and defence slot.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("defender_fuel")]
public sealed class DefenderFuelStashRequestData : StashRequestData
{
    [JsonName("building_server_instance_id")] public string? BuildingServerInstanceId;
    [JsonName("defence_slot_id")] public string? DefenceSlotId;
}
