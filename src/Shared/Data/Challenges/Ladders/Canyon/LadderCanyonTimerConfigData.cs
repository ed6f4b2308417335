/*
 * Pairs a time in seconds with a score per second.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderCanyonTimerConfigData
{
    [JsonName("time_in_sec")] public double TimeInSec;
    [JsonName("score_per_sec")] public int ScorePerSec;
}
