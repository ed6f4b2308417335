using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Either a battle-pass task, named by all its three ids, or a quest subject.</summary>
public sealed class PinnedTaskData
{
    [JsonName("battlepass_id")] public string? BattlepassId;
    [JsonName("group_id")] public string? GroupId;
    [JsonName("task_id")] public string? TaskId;
    [JsonName("quest_id")] public string? QuestId;

    /// <summary>Empty follows the quest's current subject.</summary>
    [JsonName("quest_subject_id")] public string? QuestSubjectId;
}
