/*
 * Stashes items contributed to a module's collection, addressed by the clan building and the slot.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("module_collection")]
public sealed class ModuleCollectionStashRequestData : StashRequestData
{
    [JsonName("building_server_instance_id")] public string? BuildingServerInstanceId;
    [JsonName("slot_id")] public string? SlotId;
}
