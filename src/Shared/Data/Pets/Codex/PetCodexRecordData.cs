/*
 * Joins a species' statistics with its rank limit, discovery, shiny choice and DNA points.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>The codex entry of one species.</summary>
[RecordKind("codex_pet")]
public sealed class PetCodexRecordData : CodexRecordData
{
    /// <summary>
    /// Created with the record, so a new species starts with zero counters.
    /// </summary>
    [JsonName("codex_pet_statistics")] public CodexRecordPetStatisticsData Statistics = new();

    /// <summary>Highest rank unlocked.</summary>
    [JsonName("rank_capacity")] public int RankCapacity;

    [JsonName("discovered")] public bool Discovered;
    /// <summary>
    /// Stored apart from Statistics.ShinyCaught, so neither flag changes the other.
    /// </summary>
    [JsonName("shiny_selected")] public bool ShinySelected;
    [JsonName("dna_points")] public int DnaPoints;
}
