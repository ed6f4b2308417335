/*
 * Keeps the kill count of a combo, 0 in a new record.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Ladders.Canyon;

public sealed class LadderCanyonChallengeComboStateData
{
    [JsonName("kill_count")] public int KillCount;
}
