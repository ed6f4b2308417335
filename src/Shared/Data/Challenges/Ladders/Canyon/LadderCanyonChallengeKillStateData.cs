/*
 * Records who was killed and when; the boss record extends it.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public class LadderCanyonChallengeKillStateData
{
    [JsonName("avatar_id")] public string? AvatarId;
    [JsonName("kill_ts")] public double KillTs;
}
