/*
 * Holds a total score kept beside the run's state.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderCanyonChallengeCachedScoreData
{
    [JsonName("total_score")] public int TotalScore;
}
