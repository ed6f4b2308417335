using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("clan")]
public sealed class ClanBuildingData : BuildingData
{
    /// <summary>By module slot id.</summary>
    [JsonName("modules")] public Dictionary<string, BuildingModuleData> Modules = [];

    /// <summary>By defence slot id.</summary>
    [JsonName("defence_slots")] public Dictionary<string, DefenceSlotData> DefenceSlots = [];

    /// <summary>Of the building on the clan server.</summary>
    [JsonName("revision")] public int Revision;

    [JsonName("was_downgraded")] public bool WasDowngraded;
    [JsonName("is_dragbox_stolen")] public bool IsDragboxStolen;

    /// <summary>The stolen drag box, in the location.</summary>
    [JsonName("location_dragbox_instance_id")] public string? DragboxInstanceId;
}
