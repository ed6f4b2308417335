/*
 * Holds the spirit cave's mob configuration, created along with the record.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Ladders.SpiritCave;

public sealed class LadderSpiritCaveConfigData
{
    [JsonName("mobs_config")] public LadderSpiritCaveMobsConfigData MobsConfig = new();
}
