/*
 * Pairs a division with its kill score multiplier, which can only be a whole number.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Ladders.SpiritCave;

public sealed class LadderSpiritCaveDivisionMultiplierConfigData
{
    [JsonName("division")] public int Division;
    [JsonName("kill_score_multiplier")] public int KillScoreMultiplier;
}
