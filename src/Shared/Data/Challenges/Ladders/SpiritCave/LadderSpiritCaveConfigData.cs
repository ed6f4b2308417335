/*
 * Wraps the spirit cave's creature settings, which start non-null.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderSpiritCaveConfigData
{
    [JsonName("mobs_config")] public LadderSpiritCaveMobsConfigData MobsConfig = new();
}
