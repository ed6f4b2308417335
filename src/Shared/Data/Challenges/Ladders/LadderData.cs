using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>A timed competition, as the server sends it.</summary>
public sealed class LadderData
{
    [JsonName("ladder_id")] public string? LadderId;

    /// <summary>A <see cref="LadderPhase"/>.</summary>
    [JsonName("phase")] public int Phase;

    [JsonName("phase_start_date")] public double PhaseStartDate;
    [JsonName("ladder_start_ts")] public double LadderStartTs;
    [JsonName("ladder_end_ts")] public double LadderEndTs;
    [JsonName("division")] public int Division;
    [JsonName("my_score")] public LadderScoreData MyScore = new();
    [JsonName("config")] public LadderConfigData Config = new();
    [JsonName("members")] public List<LadderScoreData> Members = [];

    /// <summary>When the server last worked out the places.</summary>
    [JsonName("last_places_processing_ts")] public double LastPlacesProcessingTs;
}
