/*
 * Keeps a finished ladder's settings under the same keys as LadderConfigData, with history types
 * for the nested parts.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class HistoryLadderConfigData
{
    [JsonName("ladder_name")] public string? LadderName;
    [JsonName("current_phase_duration_minutes")] public int CurrentPhaseDurationMinutes;
    [JsonName("qualification_score")] public int QualificationScore;
    [JsonName("rewards_config")] public List<HistoryLadderRewardConfigData> RewardsConfig = [];
    /// <summary>
    /// Starts as an object of zeros, not null.
    /// </summary>
    [JsonName("promote_config")] public HistoryLadderDivisionMigrationConfigData PromoteConfig = new();
    [JsonName("demote_config")] public HistoryLadderDivisionMigrationConfigData DemoteConfig = new();
}
