/*
 * Maps string keys to quest pools; PlayerData saves it under "quest_pools".
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Quests;

public sealed class QuestPoolCollectionData
{
    [JsonName("pools")] public Dictionary<string, QuestPoolData> Pools = [];
}
