/*
 * Joins the canyon's mob configuration with its list of waves; both start empty rather than null.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Ladders.Canyon;

public sealed class LadderCanyonConfigData
{
    [JsonName("mobs_config")] public LadderCanyonMobsConfigData MobsConfig = new();
    [JsonName("waves")] public List<LadderCanyonWaveConfigData> Waves = [];
}
