/*
 * Progress through one battle pass, held by both the cyclic and the story pass: level, leftover
 * score, tasks and rewards.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class BattlepassData
{
    [JsonName("variant_id")] public string? VariantId;
    [JsonName("tier")] public string? Tier;
    [JsonName("seed")] public int Seed;
    [JsonName("level")] public int Level;

    /// <summary>Score beyond what the reached level needs.</summary>
    [JsonName("additional_score")] public int AdditionalScore;

    /// <summary>
    /// Tasks sit two levels deep, by group key and then by task key.
    /// </summary>
    [JsonName("task_groups")] public Dictionary<string, BattlepassTaskGroupData> TaskGroups = [];
    [JsonName("level_rewards")] public BattlepassLevelRewardsData LevelRewards = new();
}
