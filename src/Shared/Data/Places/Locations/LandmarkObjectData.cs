/*
 * Stores a landmark's id, position and progress as a location object.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("landmark")]
public sealed class LandmarkObjectData : LocationObjectData
{
    [JsonName("landmark_id")] public string? LandmarkId;
    [JsonName("discovered")] public bool Discovered;
    /// <summary>
    /// Stored apart from Discovered; setting one leaves the other as it was.
    /// </summary>
    [JsonName("completed")] public bool Completed;
    [JsonName("position")] public Vector3Data Position;
}
