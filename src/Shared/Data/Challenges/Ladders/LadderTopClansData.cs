/*
 * Wraps the list of top clans, empty by default.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderTopClansData
{
    [JsonName("top_clans")] public List<LadderTopClanData> TopClans = [];
}
