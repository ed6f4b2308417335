/*
 * Holds one combo of a wave as its kill count.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderCanyonChallengeComboStateData
{
    [JsonName("kill_count")] public int KillCount;
}
