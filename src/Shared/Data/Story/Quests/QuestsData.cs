/*
 * Root of quest progress: a list of completed chapters beside the quest records by key.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class QuestsData
{
    [JsonName("completed_chapters")] public List<string> CompletedChapters = [];
    [JsonName("quests")] public Dictionary<string, QuestData> Quests = [];
}
