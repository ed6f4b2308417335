/*
 * Pairs a division number with its bands of places and rewards.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderRewardConfigData
{
    [JsonName("division_number")] public int DivisionNumber;
    [JsonName("places")] public List<LadderRewardDiscoveryConfigData> Places = [];
}
