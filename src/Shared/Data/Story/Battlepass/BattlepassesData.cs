/*
 * Root of battle-pass progress: many cyclic passes by key, one story pass and one pinned task, the
 * last two never null at creation.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class BattlepassesData
{
    [JsonName("battlepass_cyclics")] public Dictionary<string, BattlepassCyclicData> BattlepassCyclics = [];
    [JsonName("story_battlepass")] public BattlepassStoryData BattlepassStory = new();
    [JsonName("pinned_task")] public PinnedTaskData PinnedTask = new();
}
