/*
 * Wraps the list of top clans, which is empty in a new record.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Ladders;

public sealed class LadderTopClansData
{
    [JsonName("top_clans")] public List<LadderTopClanData> TopClans = [];
}
