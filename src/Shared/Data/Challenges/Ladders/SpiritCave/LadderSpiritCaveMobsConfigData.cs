/*
 * Holds what a kill scores on a spirit cave ladder and the multipliers that divisions add to it.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderSpiritCaveMobsConfigData
{
    [JsonName("kill_score")] public int KillScore;

    /// <summary>Divisions without one count once.</summary>
    [JsonName("multipliers")] public List<LadderSpiritCaveDivisionMultiplierConfigData> Multipliers = [];
}
