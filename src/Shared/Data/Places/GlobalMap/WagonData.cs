using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class WagonData
{
    /// <summary>The safe on board, if any.</summary>
    [JsonName("safe_id")] public string? SafeId;

    [JsonName("location_id")] public string? LocationId;

    /// <summary>The wagon stands where the player is.</summary>
    [JsonName("is_meet")] public bool IsMeet;
}
