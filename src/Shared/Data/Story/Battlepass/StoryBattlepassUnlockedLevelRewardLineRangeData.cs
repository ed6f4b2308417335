/*
 * Describes a span of levels on one reward line by its lowest and highest level.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class StoryBattlepassUnlockedLevelRewardLineRangeData
{
    [JsonName("reward_line_id")] public string? RewardLineId;
    [JsonName("min_level")] public int MinLevel;
    [JsonName("max_level")] public int MaxLevel;
}
