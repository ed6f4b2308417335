/*
 * Keeps a player's canyon ladder record: one run, its cached score and the run counts.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderCanyonChallengePlayerData
{
    [JsonName("state")] public LadderCanyonChallengeStateData State = new();
    [JsonName("cached_score")] public LadderCanyonChallengeCachedScoreData CachedScore = new();
    /// <summary>
    /// Unlike CycleRunsCount, not limited to the current ladder.
    /// </summary>
    [JsonName("total_runs")] public int TotalRunsCount;

    /// <summary>Within the current ladder.</summary>
    [JsonName("cycle_runs")] public int CycleRunsCount;

    [JsonName("last_ladder_id")] public string? LastLadderId;
}
