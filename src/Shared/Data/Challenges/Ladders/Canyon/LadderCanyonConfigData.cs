/*
 * Joins the creature scores and the wave settings of the canyon ladder.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderCanyonConfigData
{
    [JsonName("mobs_config")] public LadderCanyonMobsConfigData MobsConfig = new();
    [JsonName("waves")] public List<LadderCanyonWaveConfigData> Waves = [];
}
