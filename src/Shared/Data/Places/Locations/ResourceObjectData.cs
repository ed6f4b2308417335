using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Something to gather, such as a bush.</summary>
[RecordKind("resource")]
public sealed class ResourceObjectData : LocationObjectData
{
    /// <summary>Share already taken: 0 is untouched, 1 used up.</summary>
    [JsonName("d")] public double DurabilityInv;

    [JsonName("prefab_index")] public int PrefabIndex;
    [JsonName("snap_mode")] public int SnapMode;
    [JsonName("p")] public Vector3Data Position;
    [JsonName("r")] public Vector3Data Rotation;
    [JsonName("s")] public Vector3Data Scale;
    [JsonName("inventories")] public List<InventoryData>? Inventories;

    /// <summary>When it was created, if it expires.</summary>
    [JsonName("ts")] public double Ts;
}
