/*
 * Serves the score of a kill and its multiplier for each division to the spirit cave formulas. The
 * data is read once at construction, so it must be filled before this object is made.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Formulas;

namespace Murvel.Model.Challenges;

/// <summary>What a kill is worth in the spirit cave.</summary>
public sealed class LadderSpiritCaveConfigModel(LadderSpiritCaveConfigData data) : ISpiritCaveLadderConfig
{
    private readonly LadderSpiritCaveMobConfigModel _mobConfig = new(data.MobsConfig);

    public ISpiritCaveLadderMobConfig GetMobConfig() => _mobConfig;

    private sealed class LadderSpiritCaveMobConfigModel : ISpiritCaveLadderMobConfig
    {
        private readonly Dictionary<int, LadderSpiritCaveMobDivisionConfigModel> _multipliersByDivision = [];

        public LadderSpiritCaveMobConfigModel(LadderSpiritCaveMobsConfigData data)
        {
            KillScore = data.KillScore;
            // The indexer overwrites, so if a division is listed twice, the later entry wins
            // instead of throwing.
            foreach (var entry in data.Multipliers)
                _multipliersByDivision[entry.Division] = new(entry.Division, entry.KillScoreMultiplier);
        }

        public int KillScore { get; }

        public IEnumerable<ISpiritCaveLadderMobDivisionConfig> Multipliers => _multipliersByDivision.Values;

        /// <summary>
        /// A division without an entry gets 1, which leaves the kill score as it is.
        /// </summary>
        public float GetMultiplier(int division) => _multipliersByDivision.GetValueOrDefault(division)?.KillScoreMultiplier ?? 1;
    }

    private sealed record LadderSpiritCaveMobDivisionConfigModel(int Division, float KillScoreMultiplier)
        : ISpiritCaveLadderMobDivisionConfig;
}
