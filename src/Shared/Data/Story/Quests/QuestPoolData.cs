/*
 * Middle level of the quest boards, which splits a pool into slots.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class QuestPoolData
{
    [JsonName("slots")] public Dictionary<string, QuestPoolSlotData> Slots = [];
}
