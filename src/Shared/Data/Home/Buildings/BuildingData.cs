using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Construction runs on a clock of its own: start plus processed time.</summary>
[RecordKind("building")]
public partial class BuildingData : LocationObjectData
{
    /// <summary>Step of rotation on the grid; <see cref="Rotation"/> holds the angles.</summary>
    [JsonName("rotation")] public int RotatorRotation;

    [JsonName("construction_start_ts")] public double ConstructionStartTs;
    [JsonName("construction_processed_time")] public double ConstructionProcessedTime;
    [JsonName("is_under_construction")] public bool IsUnderConstruction;

    /// <summary>Where the construction clock stopped when the building broke; 0 while it runs.</summary>
    [JsonName("construction_pause_ts")] public double ConstructionPauseTs;

    /// <summary>Resources for the next construction or upgrade.</summary>
    [JsonName("collection")] public CollectionData Collection = new();

    /// <summary>Set on buildings that location generation placed: they stay where they are.</summary>
    [JsonName("gen_reference_tag")] public string? GenReferenceTag;

    [JsonName("align_to_grid")] public bool AlignToGrid;
    [JsonName("p")] public Vector3Data Position;
    [JsonName("r")] public Vector3Data Rotation;
    [JsonName("is_broken")] public bool IsBroken;
}
