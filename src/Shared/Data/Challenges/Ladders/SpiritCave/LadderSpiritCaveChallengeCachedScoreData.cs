/*
 * Holds a total score kept beside the run's state.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderSpiritCaveChallengeCachedScoreData
{
    [JsonName("total_score")] public int TotalScore;
}
