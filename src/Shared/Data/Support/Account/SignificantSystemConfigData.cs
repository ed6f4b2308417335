using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Limits of the significant-event log; 0 sets none.</summary>
public sealed class SignificantSystemConfigData
{
    /// <summary>Events up to this index were processed and can go.</summary>
    [JsonName("event_processed")] public int EventProcessed;

    /// <summary>Seconds of playing time an event stays.</summary>
    [JsonName("actual_playing_time_range")] public int ActualPlayingTimeRange;

    [JsonName("max_event_count")] public int MaxEventCount;
}
