using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>
/// The root of a save: the player and the locations generated around them. Times in all records are seconds since the
/// Unix epoch by the server's clock unless a field says otherwise.
/// </summary>
public sealed class ProfileData
{
    [JsonName("player")] public PlayerData Player = new();

    /// <summary>By global-map location id.</summary>
    [JsonName("global_map_locations")] public Dictionary<string, GlobalMapLocationData> GlobalMapLocations = [];
}
