/*
 * Holds a ladder's rules: phase length, qualifying score, rewards and moves between divisions.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderConfigData
{
    /// <summary>The kind of ladder.</summary>
    [JsonName("ladder_name")] public string? LadderName;

    [JsonName("current_phase_duration_minutes")] public int CurrentPhaseDurationMinutes;
    [JsonName("qualification_score")] public int QualificationScore;
    [JsonName("rewards_config")] public List<LadderRewardConfigData> RewardsConfig = [];
    /// <summary>
    /// Same type as DemoteConfig; only the field tells which way its limits move a member.
    /// </summary>
    [JsonName("promote_config")] public LadderDivisionMigrationConfigData PromoteConfig = new();
    [JsonName("demote_config")] public LadderDivisionMigrationConfigData DemoteConfig = new();
}
