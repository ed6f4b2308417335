/*
 * Holds landmarks directly, without the LocationObjectItemData wrapper that other location objects
 * have.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LocationLandmarksData
{
    /// <summary>By instance id.</summary>
    [JsonName("landmarks")] public Dictionary<string, LandmarkObjectData> Landmarks = [];
}
