/*
 * Stores one lootable object in a location: its contents, lock state, scenario state and
 * placement.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("loot")]
public sealed class LootObjectData : LocationObjectData
{
    [JsonName("inventories")] public List<InventoryData> Inventories = [];
    /// <summary>
    /// Stored apart from Unlocked, so a reader has to check both flags.
    /// </summary>
    [JsonName("sealed")] public bool Sealed;
    [JsonName("unlocked")] public bool Unlocked;
    /// <summary>
    /// Null until set, unlike Inventories, which starts as an empty list.
    /// </summary>
    [JsonName("scenario_data")] public SessionStateData? ScenarioData;
    [JsonName("prefab_index")] public int PrefabIndex;
    [JsonName("snap_mode")] public int SnapMode;
    [JsonName("p")] public Vector3Data Position;
    [JsonName("r")] public Vector3Data Rotation;

    /// <summary>Null runs the design's own behaviour.</summary>
    [JsonName("behaviour_id")] public string? BehaviourId;
}
