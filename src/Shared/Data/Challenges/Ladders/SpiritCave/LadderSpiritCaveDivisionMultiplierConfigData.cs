/*
 * Pairs a division with its kill score multiplier, a whole number.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderSpiritCaveDivisionMultiplierConfigData
{
    [JsonName("division")] public int Division;
    [JsonName("kill_score_multiplier")] public int KillScoreMultiplier;
}
