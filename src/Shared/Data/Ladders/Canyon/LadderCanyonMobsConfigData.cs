/*
 * Lists mobs and bosses separately, though both use the same entry type.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Ladders.Canyon;

public sealed class LadderCanyonMobsConfigData
{
    [JsonName("mobs")] public List<LadderCanyonMobData> Mobs = [];
    [JsonName("bosses")] public List<LadderCanyonMobData> Bosses = [];
}
