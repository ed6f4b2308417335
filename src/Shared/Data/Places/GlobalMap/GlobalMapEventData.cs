using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class GlobalMapEventData
{
    /// <summary>When the event ends; 0 while it does not run.</summary>
    [JsonName("ts")] public double Ts;

    [JsonName("start_ts")] public double StartTs;

    /// <summary>Seconds left, while paused.</summary>
    [JsonName("pause_delta_time")] public double PauseDeltaTime;

    [JsonName("map_location_id")] public string? MapLocationId;
    [JsonName("total_period")] public double TotalPeriod;

    /// <summary>Seconds the event had run when the player first came.</summary>
    [JsonName("visit_time")] public double VisitTime;

    [JsonName("point_id")] public string? PointId;
}
