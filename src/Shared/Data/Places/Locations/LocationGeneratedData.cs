using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LocationGeneratedData
{
    [JsonName("loot_objects")] public LocationObjectsData LootObjects = new();
    [JsonName("resource_objects")] public LocationObjectsData ResourceObjects = new();
    [JsonName("characters")] public LocationObjectsData Characters = new();
    [JsonName("drag_boxes")] public LocationObjectsData DragBoxes = new();
    [JsonName("landmarks")] public LocationLandmarksData Landmarks = new();

    /// <summary>The version of the location's design that generated this.</summary>
    [JsonName("version")] public int Version;

    /// <summary>0 until drawn. The same holds for every noise value below.</summary>
    [JsonName("seed")] public int Seed;

    [JsonName("noise_shift_a")] public Vector3Data NoiseShiftA;
    [JsonName("noise_scale_a")] public float NoiseScaleA;
    [JsonName("noise_shift_b")] public Vector3Data NoiseShiftB;
    [JsonName("noise_scale_b")] public float NoiseScaleB;
    [JsonName("noise_shift_c")] public Vector3Data NoiseShiftC;
    [JsonName("noise_scale_c")] public float NoiseScaleC;
    [JsonName("last_update")] public double LastUpdateTs;

    /// <summary>Missing ones are off.</summary>
    [JsonName("triggers")] public Dictionary<string, bool> Triggers = [];

    [JsonName("target_triggers")] public LocationTargetTriggersData TargetTriggers = new();
    [JsonName("global_state")] public SessionStateData GlobalState = new();

    /// <summary>Answers that generation got, so that it meets the same conditions again.</summary>
    [JsonName("cached_requirements")] public Dictionary<string, bool> CachedRequirementsForGeneration = [];

    [JsonName("instance_id")] public string? InstanceId;
    [JsonName("live")] public LocationLiveData? Live;
    [JsonName("aggressive_bot")] public LocationAggresiveBotData? AggressiveBot;
}
