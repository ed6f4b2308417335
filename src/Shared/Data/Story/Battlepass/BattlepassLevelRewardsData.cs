using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Levels by reward line id.</summary>
public sealed class BattlepassLevelRewardsData
{
    /// <summary>
    /// Unlocking and collecting are recorded apart, so a level can be unlocked while its reward
    /// still waits.
    /// </summary>
    [JsonName("unlocked_levels_by_line")] public Dictionary<string, BattlepassLevelListData> UnlockedLevelsByLine = [];
    /// <summary>
    /// The saved key speaks of one last level, but each line holds a list.
    /// </summary>
    [JsonName("last_collected_level_by_line")] public Dictionary<string, BattlepassLevelListData> CollectedLevelByLine = [];
}
