/*
 * Mirrors LadderData key for key, but nests the history types, so a change to one shape needs a
 * look at the other.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>A finished ladder as the save keeps it.</summary>
public sealed class HistoryLadderData
{
    [JsonName("ladder_id")] public string? LadderId;

    /// <summary>A <see cref="LadderPhase"/>.</summary>
    [JsonName("phase")] public int Phase;

    /// <summary>
    /// A double, like the other times here.
    /// </summary>
    [JsonName("phase_start_date")] public double PhaseStartDate;
    [JsonName("ladder_start_ts")] public double LadderStartTs;
    [JsonName("ladder_end_ts")] public double LadderEndTs;
    [JsonName("division")] public int Division;
    /// <summary>
    /// Held apart from Members, so changing one does not update the other.
    /// </summary>
    [JsonName("my_score")] public HistoryLadderScoreData MyScore = new();
    [JsonName("config")] public HistoryLadderConfigData Config = new();
    [JsonName("members")] public List<HistoryLadderScoreData> Members = [];
    [JsonName("last_places_processing_ts")] public double LastPlacesProcessingTs;
}
