using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>All locations generated at one point of the global map.</summary>
public sealed class GlobalMapLocationData
{
    /// <summary>By location history id.</summary>
    [JsonName("locations")] public Dictionary<string, LocationData> Locations = [];
}
