/*
 * One slot of a quest pool, holding full quest records on its board, an update time and a take
 * counter.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class QuestPoolSlotData
{
    [JsonName("quest_board")] public Dictionary<string, QuestData> QuestBoard = [];
    [JsonName("update_ts")] public double UpdateTs;
    [JsonName("daily_quest_take_count")] public int DailyQuestTakeCount;
}
