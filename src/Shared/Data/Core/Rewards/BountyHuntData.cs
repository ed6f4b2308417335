/*
 * Saves bounty hunt progress: the last quest number, and the informer's latest time and quest.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class BountyHuntData
{
    [JsonName("last_quest_number")] public int LastQuestNumber;
    [JsonName("last_informer_ts")] public double LastInformerTs;
    [JsonName("informer_quest")] public string? InformerQuest;
}
