/*
 * Top level of the quest boards: pools by key, then slots.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class QuestPoolCollectionData
{
    [JsonName("pools")] public Dictionary<string, QuestPoolData> Pools = [];
}
