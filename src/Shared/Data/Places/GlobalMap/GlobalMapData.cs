using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class GlobalMapData
{
    [JsonName("events")] public GlobalMapEventsData Events = new();
    [JsonName("road")] public RoadData Road = new();

    /// <summary>The player set out for this point and has not left its location yet.</summary>
    [JsonName("is_first_location_enter")] public bool IsFirstLocationEnter;

    [JsonName("global_map_location_id")] public string? GlobalMapLocationId;
    [JsonName("last_global_map_location_id")] public string? LastGlobalMapLocationId;
    [JsonName("inside_location")] public bool IsInsideLocation;
    [JsonName("current_level")] public int CurrentLevel;

    /// <summary>The entrance at which the player comes in.</summary>
    [JsonName("spawn_point")] public string? SpawnPoint;

    [JsonName("prev_level")] public int PrevLevel;
    [JsonName("zoom_diff")] public float ZoomDiff;
}
