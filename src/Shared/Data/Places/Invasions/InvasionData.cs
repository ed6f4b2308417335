/*
 * Keeps the invasion state between and during attacks: fury, phase, difficulty, attempts and
 * statistics.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class InvasionData
{
    [JsonName("current_fury")] public double CurrentFury;
    /// <summary>
    /// This and the next two flags are stored separately, so a change of phase may mean clearing
    /// one and setting another.
    /// </summary>
    [JsonName("is_ready_for_preparation")] public bool IsReadyForPreparation;
    [JsonName("is_under_attack")] public bool IsUnderAttack;
    [JsonName("is_invasion_results")] public bool IsInvasionResults;

    /// <summary>Key in the invasion design's difficulties.</summary>
    [JsonName("difficulty")] public int Difficulty;

    [JsonName("attempts_count")] public int AttemptsCount;

    /// <summary>Steps to go down next time.</summary>
    [JsonName("next_difficulty_offset")] public int NextDifficultyOffset;

    [JsonName("statistics")] public InvasionStatisticsData Statistics = new();
}
