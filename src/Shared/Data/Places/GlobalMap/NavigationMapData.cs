/*
 * Stores what is open on the navigation map: teleports and the fog of war.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class NavigationMapData
{
    /// <summary>
    /// Kept apart from the entrances, so adding a location here unlocks no entrance.
    /// </summary>
    [JsonName("unlocked_teleport_locations")] public List<string> UnlockedTeleportLocations = [];
    [JsonName("unlocked_teleport_entrances")] public List<string> UnlockedTeleportEntrances = [];

    /// <summary>By global-map location id.</summary>
    [JsonName("fog_of_war")] public Dictionary<string, NavigationMapFogOfWarData> FogOfWar = [];
}
