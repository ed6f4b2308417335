/*
 * Keeps a total score as a whole number, 0 in a new record.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Ladders.Canyon;

public sealed class LadderCanyonChallengeCachedScoreData
{
    [JsonName("total_score")] public int TotalScore;
}
