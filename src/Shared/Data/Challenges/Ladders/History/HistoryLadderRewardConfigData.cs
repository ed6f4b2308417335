/*
 * Keeps the reward bands of one division in a finished ladder.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class HistoryLadderRewardConfigData
{
    [JsonName("division_number")] public int DivisionNumber;
    [JsonName("places")] public List<HistoryLadderRewardDiscoveryConfigData> Places = [];
}
