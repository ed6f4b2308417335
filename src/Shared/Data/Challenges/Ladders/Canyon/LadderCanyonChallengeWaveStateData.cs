/*
 * Records one wave: its times, its kills and its combos.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderCanyonChallengeWaveStateData
{
    /// <summary>A GUID without separators.</summary>
    [JsonName("wave_id")] public string? WaveId;

    [JsonName("wave_number")] public int WaveNumber;
    [JsonName("wave_start_ts")] public double StartTs;
    [JsonName("wave_end_ts")] public double EndTs;
    [JsonName("is_complete")] public bool IsComplete;
    [JsonName("kill_states")] public List<LadderCanyonChallengeKillStateData> KillStates = [];
    [JsonName("combo_states")] public List<LadderCanyonChallengeComboStateData> ComboStates = [];
    /// <summary>
    /// A boss would also fit in KillStates, since its type derives from theirs, but readers would
    /// then take it for a common kill.
    /// </summary>
    [JsonName("boss_kill_states")] public List<LadderCanyonChallengeBossKillStateData> BossKillStates = [];
}
