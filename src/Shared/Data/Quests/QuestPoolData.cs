/*
 * Holds one pool's slots by string key; a new pool has none.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Quests;

public sealed class QuestPoolData
{
    [JsonName("slots")] public Dictionary<string, QuestPoolSlotData> Slots = [];
}
