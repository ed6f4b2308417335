/*
 * Describes one stretch of the travel list in RoadData.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class RoadPartData
{
    [JsonName("start_point")] public string? StartPoint;
    [JsonName("target_point")] public string? TargetPoint;

    /// <summary>Share of the way between the points.</summary>
    [JsonName("segment_start")] public float SegmentStart;

    /// <summary>
    /// On the same scale as SegmentStart: 0.25 to 0.75 covers the middle half of the way.
    /// </summary>
    [JsonName("segment_end")] public float SegmentEnd;
    [JsonName("speed")] public float Speed;
    [JsonName("movement_type")] public int MovementType;
}
