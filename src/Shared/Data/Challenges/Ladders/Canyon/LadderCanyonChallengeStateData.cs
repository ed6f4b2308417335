/*
 * Records a canyon run as finished waves plus the one in progress. A new state already holds an
 * empty current wave, so a null there must be set on purpose.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>One run. The server gets a copy when it ends.</summary>
public sealed class LadderCanyonChallengeStateData
{
    [JsonName("ladder_was_active")] public bool LadderWasActive;
    [JsonName("ladder_id")] public string? LadderId;
    [JsonName("challenge_guid")] public string? ChallengeGuid;
    [JsonName("challenge_start_ts")] public double ChallengeStartTs;
    [JsonName("challenge_end_ts")] public double ChallengeEndTs;
    [JsonName("is_complete")] public bool IsComplete;
    [JsonName("is_challenge_finished")] public bool IsChallengeFinished;
    /// <summary>
    /// Stored under "waves"; the wave in progress is held in CurrentWave.
    /// </summary>
    [JsonName("waves")] public List<LadderCanyonChallengeWaveStateData> CompletedWaves = [];

    /// <summary>Null between waves.</summary>
    [JsonName("current_wave")] public LadderCanyonChallengeWaveStateData? CurrentWave = new();
}
