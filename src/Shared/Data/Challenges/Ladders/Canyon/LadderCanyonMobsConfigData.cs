/*
 * Lists scored creatures, with bosses apart from mobs but in the same shape.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderCanyonMobsConfigData
{
    [JsonName("mobs")] public List<LadderCanyonMobData> Mobs = [];
    [JsonName("bosses")] public List<LadderCanyonMobData> Bosses = [];
}
