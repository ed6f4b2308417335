/*
 * Stashes equipment on its way to a clan base defender, addressed by building, defence slot and
 * inventory cell. The items themselves are in StashRequestData.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("defender_equip")]
public sealed class DefenderEquipStashRequestData : StashRequestData
{
    [JsonName("building_server_instance_id")] public string? BuildingServerInstanceId;
    [JsonName("defence_slot_id")] public string? DefenceSlotId;
    [JsonName("inventory_cell_id")] public string? InventoryCellId;
}
